import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CommunityFyi } from '../../types';
import { shouldUpdateVersionedItem } from '../model/versioning';
import { idOf, mergeItem, mergeList, without } from './merging';
import { resetUserData } from './resetUserData';

const initialState: CommunityFyi[] = [];

export const communityFyiSlice = createSlice({
  name: 'communityFyi',
  initialState,
  reducers: {
    setCommunityFyis: (state, { payload }: PayloadAction<CommunityFyi[]>) =>
      mergeList(state, payload, idOf, shouldUpdateVersionedItem),
    addOrUpdateFyi: (state, { payload }: PayloadAction<CommunityFyi>) =>
      mergeItem(state, payload, idOf, shouldUpdateVersionedItem),
    deleteFyi: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
