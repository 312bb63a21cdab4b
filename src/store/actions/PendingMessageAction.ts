import type { PendingMessage } from '../../types';
import { pendingMessageSlice } from '../slices';
import type { AppDispatch, AppThunk } from '../types';

let lastId = 0;

/** The id is the time, or the next free number when several messages come in one millisecond. */
export const addPendingMessage = (dispatch: AppDispatch, message: Omit<PendingMessage, 'id'>): number => {
  lastId = Math.max(Date.now(), lastId + 1);
  dispatch(pendingMessageSlice.actions.addGroupChatMessage({ data: { ...message, id: lastId } }));

  return lastId;
};

export const PendingMessageAction = {
  groupChatAddMessage:
    (message: Omit<PendingMessage, 'id'>): AppThunk<Promise<number>> =>
    async dispatch =>
      addPendingMessage(dispatch, message),

  groupChatUpdateMessage: (id: number, data: Partial<PendingMessage>) =>
    pendingMessageSlice.actions.updateGroupChatMessage({ id, data }),

  groupChatRemoveMessage: (id: number) => pendingMessageSlice.actions.removeGroupChatMessage({ id }),
};
