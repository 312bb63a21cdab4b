import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Friendship } from '../../types';
import { newestFriendship } from '../model/friendships';
import { mergeItem, merging, mergingList, without } from './merging';

const userIdOf = ({ user }: Friendship) => user.id;

export const friendSlice = createSlice({
  name: 'friends',
  initialState: [] as Friendship[],
  reducers: {
    fetchAllFriends: mergingList<Friendship>(userIdOf, newestFriendship),
    updateFriend: merging((state: Friendship[], [friendship]: [Friendship], before) =>
      mergeItem(state, friendship, userIdOf, newestFriendship, before),
    ),
    removeFriend: (state, { payload }: PayloadAction<{ friendId: number }>) =>
      without(state, friendship => userIdOf(friendship) === payload.friendId),
  },
});
