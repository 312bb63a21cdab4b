import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CommunityFyi } from '../../types';
import { newest } from '../model/versioning';
import { idOf, mergeItem, merging, mergingList, without } from './merging';
import { resetUserData } from './resetUserData';

const initialState: CommunityFyi[] = [];

export const communityFyiSlice = createSlice({
  name: 'communityFyi',
  initialState,
  reducers: {
    setCommunityFyis: mergingList<CommunityFyi>(idOf, newest),
    addOrUpdateFyi: merging((state: CommunityFyi[], fyi: CommunityFyi, before) =>
      mergeItem(state, fyi, idOf, newest, before),
    ),
    deleteFyi: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
