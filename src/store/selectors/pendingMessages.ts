import type { PendingMessage } from '../../types';
import type { RootState } from '../types';
import { createSelector } from './createSelector';

const noMessages: readonly PendingMessage[] = [];

const byChat = createSelector(
  [(state: RootState) => state.pendingMessages.groupChatPendingMessage],
  messages => {
    const grouped = new Map<number, PendingMessage[]>();
    for (const message of messages) {
      const others = grouped.get(message.groupChatId);
      if (others) others.push(message);
      else grouped.set(message.groupChatId, [message]);
    }

    return grouped;
  },
);

export const pendingMessages = {
  data: (state: RootState) => state.pendingMessages,
  byGroupChatId: (state: RootState, chatId: number): readonly PendingMessage[] =>
    byChat(state).get(chatId) ?? noMessages,
};
