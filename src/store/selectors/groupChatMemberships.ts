import type { GroupChatMembership } from '../../types';
import type { RootState } from '../types';
import { createSelector } from './createSelector';

const noMemberships: readonly GroupChatMembership[] = [];

const byChat = createSelector([(state: RootState) => state.groupChatMemberships], memberships => {
  const grouped = new Map<number | undefined, GroupChatMembership[]>();
  for (const membership of memberships) {
    const others = grouped.get(membership.groupChat);
    if (others) others.push(membership);
    else grouped.set(membership.groupChat, [membership]);
  }

  return grouped;
});

const ofChat = (state: RootState, chatId: number) => byChat(state).get(chatId) ?? noMemberships;

/** Who of a chat has read how far. */
export const groupChatMemberships = {
  readCountSinceTs: (
    state: RootState,
    chatId: number,
    time: string,
    userId: number,
    skip?: boolean,
  ): number =>
    skip
      ? 0
      : ofChat(state, chatId).filter(
          ({ user, lastReadTs }) => user !== userId && !!lastReadTs && lastReadTs > time,
        ).length,
  membershipCountForGroupChatId: (state: RootState, chatId: number): number => ofChat(state, chatId).length,
};
