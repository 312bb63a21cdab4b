import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CareAsk } from '../../types';
import { shouldUpdateVersionedItem } from '../model/versioning';
import { idOf, mergeList, plain, without } from './merging';
import { resetUserData } from './resetUserData';

const initialState: CareAsk[] = [];

export const careAskSlice = createSlice({
  name: 'careAsks',
  initialState,
  reducers: {
    /** Takes the place of a stored one, whatever their versions. */
    addCareAsk: (state, { payload: { data } }: PayloadAction<{ data: CareAsk }>) => [
      ...plain(state).filter(({ id }) => id !== data.id),
      data,
    ],
    setCareAsks: (state, { payload }: PayloadAction<CareAsk[]>) =>
      mergeList(state, payload, idOf, shouldUpdateVersionedItem),
    deleteCareAsk: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
