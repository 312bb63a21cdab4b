import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { ChatType, type CommunityFyi, type GroupChat } from '../../types';
import { idOf } from '../../utils';
import { newest } from '../model/versioning';
import { groupChatSlice } from './groupChats';
import { mergingItem, mergingList, plain, without } from './merging';

/** A chat can be here before the FYI's own record names it, and that record may fail to come. */
const linkChats = (state: CommunityFyi[], chats: readonly GroupChat[]) => {
  for (const { id, type, parentTool } of chats) {
    if (type !== ChatType.FYI) continue;
    const fyi = state[plain(state).findIndex(fyi => fyi.id === parentTool)];
    if (fyi && !fyi.toolChat) fyi.toolChat = id;
  }
};

export const communityFyiSlice = createSlice({
  name: 'communityFyi',
  initialState: [] as CommunityFyi[],
  reducers: {
    setCommunityFyis: mergingList<CommunityFyi>(idOf, newest),
    addOrUpdateFyi: mergingItem<CommunityFyi>(idOf, newest),
    deleteFyi: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
  extraReducers: builder => {
    const { addGroupChats, updateGroupChat } = groupChatSlice.actions;
    builder.addCase(addGroupChats, (state, { payload }) => linkChats(state, payload));
    builder.addCase(updateGroupChat, (state, { payload }) => linkChats(state, [payload.data]));
  },
});
