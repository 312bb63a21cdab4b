import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { PendingMessage } from '../../types';
import { without } from './merging';

type PendingMessagesState = { groupChatPendingMessage: PendingMessage[] };

const initialState: PendingMessagesState = { groupChatPendingMessage: [] };

export const pendingMessageSlice = createSlice({
  name: 'pendingMessages',
  initialState,
  reducers: {
    addGroupChatMessage: (state, { payload }: PayloadAction<{ data: PendingMessage }>) => {
      state.groupChatPendingMessage.push(payload.data);
    },
    updateGroupChatMessage: (
      state,
      { payload: { id, data } }: PayloadAction<{ id: number; data: Partial<PendingMessage> }>,
    ) => {
      const message = state.groupChatPendingMessage.find(pending => pending.id === id);
      if (message) Object.assign(message, data);
    },
    removeGroupChatMessage: (state, { payload }: PayloadAction<{ id: number }>) => {
      state.groupChatPendingMessage = without(state.groupChatPendingMessage, ({ id }) => id === payload.id);
    },
  },
});
