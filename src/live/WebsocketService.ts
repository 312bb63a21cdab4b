import { apiConfig, appConfig } from '../config';
import { appState, type AppState } from '../platform/appState';
import type { ScreenNavigation } from '../routing';
import { KeychainService } from '../services';
import type { AppThunk } from '../store';
import { reportQuietly } from '../store/actions';
import { select } from '../store/selectors';
import { CommonUtil, SerializeUtil } from '../utils';
import { DataFetchService } from './DataFetchService';
import { getNotificationData } from './NotificationData';
import { NotificationHandler } from './NotificationHandler';
import type { ServiceSubscription } from './ServiceSubscription';

const FOREGROUND_CHECK_MS = 1000;
const RETRY_INTERVAL_MS = 65_000;
const NORMAL_CLOSE = 1000;

const addressFor = (userId: number) =>
  (apiConfig.SOCKET_TEMPLATE_URL[appConfig.AppInfo.environment] ?? '').replace('{userId}', String(userId));

const parse = (text: unknown): unknown => {
  try {
    return JSON.parse(String(text));
  } catch {
    return undefined;
  }
};

const enter = (status: AppState) => {
  WebsocketService.appState = { status, changedAt: Math.floor(Date.now() / 1000) };
};

/**
 * Brings the changes that others make while the app is open. The backend sends each
 * event only once: those of the time in the background come with the refresh on the
 * return, those of the time without a socket with the one that follows its answer.
 */
export const WebsocketService = {
  /** Absent until the backend has answered the handshake, and after a close. */
  socket: undefined as WebSocket | undefined,
  /** While one attempt to reconnect, and the pause after it, are under way. */
  retrying: false,
  /** As last seen; `changedAt` in whole seconds, like the time of an event. */
  appState: { status: undefined as AppState | undefined, changedAt: 0 },
  /** Ends the present connection for good. */
  subscription: { unsubscribe: () => {} },

  start:
    (navigation: ScreenNavigation): AppThunk<Promise<ServiceSubscription[]>> =>
    dispatch => {
      enter('active');

      return dispatch(WebsocketService.initializeConnection(navigation));
    },

  /**
   * Keeps the signed-in user connected until the first of the two subscriptions ends.
   * Everything that waits in here (for the token, a pause, the foreground) looks at
   * `hasEnded` afterwards: by then somebody else may be signed in.
   */
  initializeConnection:
    (navigation: ScreenNavigation): AppThunk<Promise<ServiceSubscription[]>> =>
    async (dispatch, getState) => {
      const report = reportQuietly(dispatch);
      let hasEnded = false;
      let hasMissedEvents = false;
      /** Answered or not; there is never a second one. */
      let latest: WebSocket | undefined;

      const forget = (socket: WebSocket) => {
        socket.onopen = socket.onmessage = socket.onclose = null;

        if (WebsocketService.socket === socket) {
          WebsocketService.socket = undefined;
        }

        if (latest === socket) {
          latest = undefined;
        }
      };

      const closeLatest = () => {
        const socket = latest;

        if (socket) {
          forget(socket);
          socket.close(NORMAL_CLOSE);
        }
      };

      const handleEvent = async (event: object) => {
        const record = getNotificationData({ data: event });

        while (!hasEnded && WebsocketService.appState.status !== 'active') {
          await CommonUtil.sleep(FOREGROUND_CHECK_MS);
        }

        // What is older than the return to the app came with the refresh of that return.
        const isNews = Number(record.timestamp ?? 0) >= WebsocketService.appState.changedAt;

        if (!hasEnded && record.timestamp && isNews) {
          await dispatch(NotificationHandler.initialize().handleRemoteNotification(record, navigation));
        }
      };

      const handleMessage = (socket: WebSocket, text: unknown) => {
        const message = parse(text);

        if (typeof message !== 'object' || message === null) {
          return;
        }

        if (!('authenticated' in message && message.authenticated)) {
          handleEvent(SerializeUtil.snakeToCamel(message)).catch(report);
          return;
        }

        WebsocketService.socket = socket;

        const { catchUp, catchUpAfterStart } = DataFetchService;
        dispatch(hasMissedEvents ? catchUp() : catchUpAfterStart()).catch(report);
        hasMissedEvents = false;
      };

      const connect = async () => {
        const userId = select.selfUser.id(getState());
        const token = await KeychainService.getAccessToken();

        if (hasEnded) {
          return;
        }

        // An earlier attempt may still be waiting for its answer.
        closeLatest();

        const socket = new WebSocket(addressFor(userId));
        latest = socket;
        socket.onopen = () => socket.send(JSON.stringify({ token }));
        socket.onmessage = ({ data }) => handleMessage(socket, data);
        socket.onclose = ({ code }) => {
          console.debug('CLOSED SOCKET');
          forget(socket);

          if (code !== NORMAL_CLOSE) {
            reconnect().catch(report);
          }
        };
      };

      const reconnect = async () => {
        hasMissedEvents = true;
        console.debug('ENTERING RETRY LOOP');

        while (!hasEnded && !WebsocketService.socket && !WebsocketService.retrying) {
          console.debug('RETRYING');
          WebsocketService.retrying = true;
          enter('active');
          await connect().catch(report);
          await CommonUtil.sleep(RETRY_INTERVAL_MS);

          // After a stop the flag is the next user's.
          if (!hasEnded) {
            WebsocketService.retrying = false;
          }
        }
      };

      const listener = appState.subscribe(enter);
      const subscription = {
        unsubscribe: () => {
          if (!hasEnded) {
            hasEnded = true;
            closeLatest();
            WebsocketService.retrying = false;
          }
        },
      };
      // Whoever was connected before; usually nobody.
      WebsocketService.subscription.unsubscribe();
      WebsocketService.subscription = subscription;

      await connect().catch(async error => {
        await report(error);
        reconnect().catch(report);
      });

      return [subscription, listener];
    },
};
