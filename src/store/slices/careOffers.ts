import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CareOffer } from '../../types';
import { shouldUpdateVersionedItem } from '../model/versioning';
import { idOf, mergeList, plain, without } from './merging';
import { resetUserData } from './resetUserData';

const initialState: CareOffer[] = [];

export const careOfferSlice = createSlice({
  name: 'careOffers',
  initialState,
  reducers: {
    /** Takes the place of a stored one, whatever their versions. */
    addCareOffer: (state, { payload: { data } }: PayloadAction<{ data: CareOffer }>) => [
      ...plain(state).filter(({ id }) => id !== data.id),
      data,
    ],
    setCareOffers: (state, { payload }: PayloadAction<CareOffer[]>) =>
      mergeList(state, payload, idOf, shouldUpdateVersionedItem),
    deleteCareOffer: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
