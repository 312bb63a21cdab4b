import { getErrorStatus, withErrorRecord } from '../../errors';
import { BackendService, type FriendEnvelope } from '../../services';
import type { ActionErrorRecord, Friendship } from '../../types';
import { friendSlice } from '../slices';
import type { AppThunk } from '../types';
import { ask } from './ask';
import { reportQuietly } from './reportQuietly';

export const FriendActionError = {
  NOT_FOUND: {
    code: -1,
    message: {
      id: 'error.get.friendship.does_not_exist',
      defaultMessage: 'Oops... this friendship no longer exists!',
    },
  },
} satisfies Record<string, ActionErrorRecord>;

/** In the form in which the full refresh stores it, or the next refresh would take it for changed. */
const saveFriend = (
  { data: { availabilities, _nsVersion, ...friendship } }: FriendEnvelope,
  before?: Friendship[],
) => friendSlice.actions.updateFriend([friendship], before);

const fetchFriend =
  (friendId: number): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      const answer = await dispatch(ask(() => BackendService.getFriend(friendId)));
      dispatch(saveFriend(answer, answer.before.friends));
    } catch (error) {
      if (getErrorStatus(error) !== 404) throw error;
      dispatch(friendSlice.actions.removeFriend({ friendId }));
      throw withErrorRecord(error, FriendActionError.NOT_FOUND);
    }
  };

export const FriendAction = {
  fetchFriend,

  updateFriend:
    (friendId: number, changes: { isFavorite: boolean } | { isBlocked: boolean }): AppThunk<Promise<void>> =>
    async dispatch => {
      // A pin has no version, and the parent's own is newer than whatever came while it was being sent.
      dispatch(saveFriend(await BackendService.updateFriendType(friendId, changes)));
    },

  addExistingUserToDirectory:
    (userId: number, directory: number, key?: string): AppThunk<Promise<void>> =>
    async dispatch => {
      await BackendService.addExistingUserToDirectory(userId, { directory }, key);
      await dispatch(fetchFriend(userId)).catch(reportQuietly(dispatch));
    },
};
