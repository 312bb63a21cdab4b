import { FeedFilter, RouteConstants } from '../../constants';
import { getErrorRecord, handleError } from '../../errors';
import { latestTap, leadToFamily } from '../../routing';
import type { AppDispatch } from '../../store';
import { AppDataAction, FriendAction, FriendActionError, UserAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { DataFetchService } from '../DataFetchService';
import { lead } from '../inAppAlert';
import type { NotificationData } from '../NotificationData';
import { openForAll } from './feed';
import { loadAndLead, loadInView } from './loading';
import type { NotificationEventHandler } from './NotificationEventHandler';

const { FEED, GROUP_CHAT_LIST } = RouteConstants.private;

/** Resolves with whether the family is there. One that shares no community with this one any more is no failure. */
const loadFamily = async (
  userId: number,
  record: NotificationData,
  showToast: boolean,
  dispatch: AppDispatch,
) => {
  try {
    await dispatch(FriendAction.fetchFriend(userId));
    return true;
  } catch (error) {
    if (getErrorRecord(error)?.code !== FriendActionError.NOT_FOUND.code) {
      DataFetchService.noteMissed();
      await dispatch(handleError(error, undefined, { ...record }, showToast && latestTap.is(record)));
    }
    return false;
  }
};

/** Families, the own one included, and the daily summaries. */
export const UserNotificationHandler: NotificationEventHandler = async (record, dispatch, getState) => {
  const { userId, profileImageUrl: profilePhoto } = record;

  switch (record.actionType) {
    case 'all-data-changed':
    case 'user-deleted':
      await loadInView(record, () => dispatch(AppDataAction.fetchAllData()));
      break;
    case 'self-details-changed':
      await dispatch(UserAction.fetchMyUserInfo());
      break;
    case 'friend-details-changed':
    case 'user-details-changed':
      if (userId && userId !== select.selfUser.id(getState())) {
        await loadFamily(userId, record, false, dispatch);
      }
      break;
    case 'user-signed-up':
      if (userId) {
        await loadAndLead(
          record,
          dispatch,
          () => loadFamily(userId, record, true, dispatch),
          () => lead(record, dispatch, () => leadToFamily(userId), { profilePhoto }),
          !!select.friends.byId(getState(), userId),
        );
      }
      break;
    case 'daily-summary':
      await lead(
        record,
        dispatch,
        () =>
          openForAll(dispatch, FEED, {
            filter: FeedFilter.UPCOMING_ACTIVITY,
            defaultFeedDateLocation: record.targetDate,
          }),
        { profilePhoto },
      );
      break;
    case 'daily-chat-summary':
      await lead(record, dispatch, () => openForAll(dispatch, GROUP_CHAT_LIST), { profilePhoto });
      break;
  }
};
