import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { ChatType, type CommunityFyi, type GroupChat } from '../../types';
import { idOf } from '../../utils';
import { newest, type Newest } from '../model/versioning';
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

/** An answer that was asked for before the first comment names no chat, however new the rest of it is. */
const keepingChat: Newest<CommunityFyi> = (stored, incoming) => {
  const fyi = newest(stored, incoming);

  return fyi.toolChat || !stored.toolChat ? fyi : { ...fyi, toolChat: stored.toolChat };
};

export const communityFyiSlice = createSlice({
  name: 'communityFyi',
  initialState: [] as CommunityFyi[],
  reducers: {
    setCommunityFyis: mergingList<CommunityFyi>(idOf, keepingChat),
    addOrUpdateFyi: mergingItem<CommunityFyi>(idOf, keepingChat),
    deleteFyi: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
  extraReducers: builder => {
    const { addGroupChats, updateGroupChat } = groupChatSlice.actions;
    builder.addCase(addGroupChats, (state, { payload }) => linkChats(state, payload));
    builder.addCase(updateGroupChat, (state, { payload }) => linkChats(state, [payload.data]));
  },
});
