import type { GroupChatMembership } from '../../types';
import { groupBy } from '../../utils';
import type { RootState } from '../types';
import { createSelector } from './createSelector';

const noMemberships: readonly GroupChatMembership[] = [];

const byChat = createSelector([(state: RootState) => state.groupChatMemberships], memberships =>
  groupBy(memberships, ({ groupChat }) => groupChat),
);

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
