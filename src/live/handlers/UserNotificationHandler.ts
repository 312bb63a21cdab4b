import { allDirectories, FeedFilter, RouteConstants } from '../../constants';
import { getErrorRecord, handleError } from '../../errors';
import { leadToFamily, navigate } from '../../routing';
import {
  AppDataAction,
  AppStateAction,
  FriendAction,
  FriendActionError,
  UserAction,
} from '../../store/actions';
import { select } from '../../store/selectors';
import { GlobalSpinner } from '../../utils';
import { DataFetchService } from '../DataFetchService';
import { lead } from '../inAppAlert';
import type { NotificationEventHandler } from './NotificationEventHandler';

const { FEED, GROUP_CHAT_LIST } = RouteConstants.private;

/** A family that no longer shares a community with this one. */
const isGone = (error: unknown) => getErrorRecord(error)?.code === FriendActionError.NOT_FOUND.code;

const welcomeFamily: NotificationEventHandler = async (record, dispatch) => {
  const { userId, profileImageUrl, userTappedOnNotification } = record;

  if (!userId) {
    return;
  }

  try {
    await dispatch(FriendAction.fetchFriend(userId));
  } catch (error) {
    if (!isGone(error)) {
      DataFetchService.noteMissed();
      await dispatch(handleError(error, undefined, { ...record }, userTappedOnNotification));
    }

    return;
  }

  await lead(record, dispatch, () => leadToFamily(userId), { profilePhoto: profileImageUrl });
};

/** Families, the own one included, and the daily summaries. */
export const UserNotificationHandler: NotificationEventHandler = async (record, dispatch, getState) => {
  const { userId, userTappedOnNotification, profileImageUrl: profilePhoto } = record;

  switch (record.actionType) {
    case 'all-data-changed':
    case 'user-deleted': {
      const refresh = () => dispatch(AppDataAction.fetchAllData());
      await (userTappedOnNotification ? GlobalSpinner.wrap(refresh) : refresh());
      break;
    }
    case 'self-details-changed':
      await dispatch(UserAction.fetchMyUserInfo());
      break;
    case 'friend-details-changed':
    case 'user-details-changed':
      if (userId && userId !== select.selfUser.id(getState())) {
        dispatch(FriendAction.fetchFriend(userId)).catch(async error => {
          if (!isGone(error)) {
            DataFetchService.noteMissed();
            await dispatch(handleError(error, null, { ...record }, false));
          }
        });
      }
      break;
    case 'user-signed-up':
      await welcomeFamily(record, dispatch, getState);
      break;
    case 'daily-summary':
      await lead(
        record,
        dispatch,
        () => {
          dispatch(AppStateAction.setSelectedDirectory(allDirectories, false));
          return navigate(FEED, {
            filter: FeedFilter.UPCOMING_ACTIVITY,
            defaultFeedDateLocation: record.targetDate,
          });
        },
        { profilePhoto },
      );
      break;
    case 'daily-chat-summary':
      await lead(
        record,
        dispatch,
        () => {
          dispatch(AppStateAction.setSelectedDirectory(allDirectories, false));
          return navigate(GROUP_CHAT_LIST);
        },
        { profilePhoto },
      );
      break;
  }
};
