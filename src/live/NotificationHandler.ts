import { getErrorRecord, handleError, withGone } from '../errors';
import { latestTap } from '../routing';
import type { AppThunk } from '../store';
import { AppStateAction } from '../store/actions';
import { select } from '../store/selectors';
import { DataFetchService } from './DataFetchService';
import {
  AvailabilityNotificationHandler,
  CareAskNotificationHandler,
  CareOfferNotificationHandler,
  CareSwapNotificationHandler,
  FyiNotificationHandler,
  GroupChatNotificationHandler,
  NoOpNotificationHandler,
  UserNotificationHandler,
} from './handlers';
import type { NotificationData } from './NotificationData';

const REMEMBERED_EVENTS = 100;

type EventId = NotificationData['id'];

const remember = (ids: readonly EventId[], id: EventId) => [...ids, id].slice(-REMEMBERED_EVENTS);

/** Each takes the action types that are its own and leaves the others alone. */
const handlers = [
  NoOpNotificationHandler,
  AvailabilityNotificationHandler,
  UserNotificationHandler,
  GroupChatNotificationHandler,
  CareOfferNotificationHandler,
  CareAskNotificationHandler,
  CareSwapNotificationHandler,
  FyiNotificationHandler,
];

/** Where every remote event ends, whichever way it came. */
export class NotificationHandler {
  private static instance: NotificationHandler | undefined;

  static initialize(): NotificationHandler {
    NotificationHandler.instance ??= new NotificationHandler();

    return NotificationHandler.instance;
  }

  static getInstance(): NotificationHandler | undefined {
    return NotificationHandler.instance;
  }

  /** Oldest first. Sign-out leaves them: the same event may still come again. */
  handledNotificationsIds: EventId[] = [];

  handleRemoteNotification =
    (record: NotificationData): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const { id, userTappedOnNotification: isTapped } = record;
      // A tap has to lead somewhere, also when the websocket was quicker than the notification. But after a start the
      // phone may report it twice, and Android once more whenever it has ended the app and the parent returns to it.
      const followed = select.appState.followedNotificationIds(getState());

      if (id && (isTapped ? followed : this.handledNotificationsIds).includes(id)) return;

      // Before the handlers run: by push and by websocket an event may come twice at the same moment.
      this.handledNotificationsIds = remember(this.handledNotificationsIds, id);
      if (isTapped) {
        latestTap.set(record);
        dispatch(AppStateAction.setPermVars({ followedNotificationIds: remember(followed, id) }));
      }

      try {
        for (const handle of handlers) {
          await handle(record, dispatch, getState);
        }
      } catch (error) {
        DataFetchService.noteMissed();
        const { message } = getErrorRecord(error) ?? getErrorRecord(withGone(error, 'chat')) ?? {};
        await dispatch(handleError(error, message, {}, latestTap.is(record)));
      }
    };
}
