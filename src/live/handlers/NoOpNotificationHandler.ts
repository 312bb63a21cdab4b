import { showInAppAlert } from '../inAppAlert';
import type { NotificationEventHandler } from './NotificationEventHandler';

/** Words for the parent that change nothing. */
export const NoOpNotificationHandler: NotificationEventHandler = async (record, dispatch) => {
  if (record.actionType === 'no-op') {
    showInAppAlert(record, dispatch, { profilePhoto: record.profileImageUrl });
  }
};
