import { BackendService } from '../../services';
import type { GroupChat, GroupChatMembership, MembershipWithChat } from '../../types';
import { gcmSlice } from '../slices';
import type { AppThunk, RootState } from '../types';
import { ask } from './ask';

/**
 * Every member's membership of the chat, each with the chat's id and version.
 * The fields are named because there are thousands of them: spreading an answer's
 * records takes thirty times as long.
 */
const toMemberships = ({ id, memberships, _nsVersion }: GroupChat): GroupChatMembership[] =>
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
const setMembershipsForChat = ({ groupChat }: MembershipWithChat, before: RootState) =>
  gcmSlice.actions.setMembershipsForChat(
    { groupChatId: groupChat.id, memberships: toMemberships(groupChat) },
    before.groupChatMemberships,
  );

export const GroupChatMembershipAction = {
  /** For the list of all chats: memberships of others are dropped. */
  setMemberships: (chats: GroupChat[], before: RootState) =>
    gcmSlice.actions.setGroupChatMemberships(chats.flatMap(toMemberships), before.groupChatMemberships),

  setMembershipsForChat,

  fetchForChat:
    (chatId: number): AppThunk<Promise<void>> =>
    async dispatch => {
      const { data, before } = await dispatch(ask(() => BackendService.getGroupChat(chatId)));
      dispatch(setMembershipsForChat(data, before));
    },
};
