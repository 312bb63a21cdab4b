import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CareSwap } from '../../types';
import { shouldUpdateVersionedItem } from '../model/versioning';
import { idOf, mergeList, plain, without } from './merging';
import { resetUserData } from './resetUserData';

const initialState: CareSwap[] = [];

export const careSwapSlice = createSlice({
  name: 'careSwaps',
  initialState,
  reducers: {
    /** Takes the place of a stored one, whatever their versions. */
    addCareSwap: (state, { payload: { data } }: PayloadAction<{ data: CareSwap }>) => [
      ...plain(state).filter(({ id }) => id !== data.id),
      data,
    ],
    setCareSwaps: (state, { payload }: PayloadAction<CareSwap[]>) =>
      mergeList(state, payload, idOf, shouldUpdateVersionedItem),
    deleteCareSwap: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
