import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Friendship } from '../../types';
import { needsUpdate } from '../model/friendships';
import { mergeItem, mergeList, without } from './merging';
import { resetUserData } from './resetUserData';

const initialState: Friendship[] = [];

const userIdOf = ({ user }: Friendship) => user.id;

export const friendSlice = createSlice({
  name: 'friends',
  initialState,
  reducers: {
    fetchAllFriends: (state, { payload }: PayloadAction<Friendship[]>) =>
      mergeList(state, payload, userIdOf, needsUpdate),
    updateFriend: (state, { payload: [friendship] }: PayloadAction<[Friendship]>) =>
      mergeItem(state, friendship, userIdOf, needsUpdate),
    removeFriend: (state, { payload }: PayloadAction<{ friendId: number }>) =>
      without(state, friendship => userIdOf(friendship) === payload.friendId),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
