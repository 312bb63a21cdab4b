import { apiConfig, appConfig } from '../config';
import { appState, type AppState } from '../platform/appState';
import { connectivity } from '../platform/connectivity';
import { backendClock } from '../services';
import type { AppThunk } from '../store';
import { reportQuietly } from '../store/actions';
import { select } from '../store/selectors';
import { CommonUtil, SerializeUtil } from '../utils';
import { DataFetchService } from './DataFetchService';
import { LiveSocket } from './LiveSocket';
import { getNotificationData } from './NotificationData';
import { NotificationHandler } from './NotificationHandler';
import type { ServiceSubscription } from './ServiceSubscription';

const FOREGROUND_CHECK_MS = 1000;
/** A phone that sleeps for longer may lose its socket without being told. */
const SAFE_ABSENCE_MS = 60_000;

const addressFor = (userId: number) =>
  (apiConfig.SOCKET_TEMPLATE_URL[appConfig.AppInfo.environment] ?? '').replace('{userId}', String(userId));

const enter = (status: AppState) => {
  WebsocketService.appState = { status, changedAt: Date.now() };
};

/**
 * What is older than the return to the app came with the refresh of that return. As far as the clocks
 * leave it open, it counts as news: an event that was handled before is known again.
 */
const isNews = (timestamp: number) => {
  const returnedAt = backendClock.timeAt(WebsocketService.appState.changedAt);

  return timestamp >= Math.floor((returnedAt - backendClock.toleranceMs) / 1000);
};

const handleEvent =
  (event: object, socket: LiveSocket): AppThunk<Promise<void>> =>
  async dispatch => {
    const record = getNotificationData({ data: SerializeUtil.snakeToCamel(event) });

    while (!socket.hasEnded && WebsocketService.appState.status !== 'active') {
      await CommonUtil.sleep(FOREGROUND_CHECK_MS);
    }

    // Once the socket has ended, somebody else may be signed in.
    if (socket.hasEnded || !record.timestamp) return;

    if (isNews(Number(record.timestamp))) {
      await dispatch(NotificationHandler.initialize().handleRemoteNotification(record));
    } else {
      // Not every return brings a refresh.
      DataFetchService.noteMissedBefore(WebsocketService.appState.changedAt);
    }
  };

/** Asks for a new socket whenever the old one, or the pause between two attempts, may have outlived its use. */
const watchForReturns = (renew: () => void): ServiceSubscription[] => {
  let isOnline = true;

  return [
    appState.subscribe(status => {
      const { status: before, changedAt } = WebsocketService.appState;
      const wasAway = before !== 'active' && Date.now() - changedAt > SAFE_ABSENCE_MS;
      enter(status);
      if (wasAway && status === 'active') renew();
    }),
    connectivity.subscribe(({ isConnected }) => {
      const wasOnline = isOnline;
      isOnline = isConnected !== false;
      if (isOnline && !wasOnline) renew();
    }),
  ];
};

/**
 * Brings the changes that others make while the app is open. The backend sends each
 * event only once: those of the time in the background come with the refresh on the
 * return, those of the time without a socket with the one that follows its answer.
 */
export const WebsocketService = {
  /** As last seen; `changedAt` by this phone's clock. */
  appState: { status: undefined as AppState | undefined, changedAt: 0 },

  start: (): AppThunk<Promise<ServiceSubscription[]>> => dispatch => {
    enter('active');

    return dispatch(WebsocketService.initializeConnection());
  },

  /** Keeps the signed-in user connected until the subscriptions end. */
  initializeConnection: (): AppThunk<Promise<ServiceSubscription[]>> => async (dispatch, getState) => {
    const report = reportQuietly(dispatch);
    const socket: LiveSocket = new LiveSocket(addressFor(select.selfUser.id(getState())), {
      onAnswer: () => dispatch(DataFetchService.catchUp()).catch(report),
      onSilence: DataFetchService.noteSilence,
      onEvent: event => dispatch(handleEvent(event, socket)).catch(report),
      onError: report,
    });
    const listeners = watchForReturns(() => socket.renew());
    const subscription = { unsubscribe: () => socket.end() };
    await socket.open();

    return [subscription, ...listeners];
  },
};
