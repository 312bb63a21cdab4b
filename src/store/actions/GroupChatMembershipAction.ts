import { BackendService } from '../../services';
import type { GroupChatMembership, MembershipWithChat } from '../../types';
import { gcmSlice } from '../slices';
import type { AppThunk } from '../types';

/**
 * Every member's membership of the chat, each with the chat's id and version.
 * The fields are named because there are thousands of them: spreading an answer's
 * records takes thirty times as long.
 */
const toMemberships = ({
  groupChat: { id, memberships, _nsVersion },
}: MembershipWithChat): GroupChatMembership[] =>
  memberships.map(({ user, lastReadTs, archived, muting, chatListSortKey, joinedTs }) => ({
    user,
    groupChat: id,
    lastReadTs,
    archived,
    muting,
    chatListSortKey,
    joinedTs,
    _nsVersion,
  }));

/** For one chat: the memberships of the others stay. */
const setMembershipsForChat =
  (record: MembershipWithChat): AppThunk =>
  dispatch => {
    dispatch(
      gcmSlice.actions.setMembershipsForChat({
        groupChatId: record.groupChat.id,
        memberships: toMemberships(record),
      }),
    );
  };

export const GroupChatMembershipAction = {
  /** For the list of all chats: memberships of others are dropped. */
  setMemberships:
    (records: MembershipWithChat[]): AppThunk =>
    dispatch => {
      dispatch(gcmSlice.actions.setGroupChatMemberships(records.flatMap(toMemberships)));
    },

  setMembershipsForChat,

  fetchForChat:
    (chatId: number): AppThunk<Promise<void>> =>
    async dispatch => {
      const { data } = await BackendService.getGroupChat(chatId);
      dispatch(setMembershipsForChat(data));
    },
};
