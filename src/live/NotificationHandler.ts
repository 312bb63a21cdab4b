import { getErrorRecord, handleError } from '../errors';
import type { ScreenNavigation } from '../routing';
import type { AppThunk } from '../store';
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
  handledNotificationsIds: NotificationData['id'][] = [];
  /** Of the latest tap; after a start, the phone may report it twice. */
  private followedId: NotificationData['id'];

  handleRemoteNotification =
    (record: NotificationData, navigation: ScreenNavigation): AppThunk<Promise<void>> =>
    async (dispatch, getState) => {
      const { id, userTappedOnNotification: isTapped } = record;
      // A tap has to lead somewhere, also when the websocket was quicker than the notification.
      const isHandled = isTapped ? id === this.followedId : this.handledNotificationsIds.includes(id);

      if (id && isHandled) {
        return;
      }

      // Before the handlers run: by push and by websocket an event may come twice at the same moment.
      this.handledNotificationsIds = [...this.handledNotificationsIds, id].slice(-REMEMBERED_EVENTS);
      if (isTapped) this.followedId = id;

      try {
        for (const handle of handlers) {
          await handle(record, dispatch, getState, navigation);
        }
      } catch (error) {
        DataFetchService.noteMissed();
        await dispatch(handleError(error, getErrorRecord(error)?.message, {}, isTapped));
      }
    };
}
