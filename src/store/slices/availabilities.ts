import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Availability } from '../../types';
import { shouldUpdateVersionedItem } from '../model/versioning';
import { idOf, mergeItem, mergeList, without } from './merging';
import { resetUserData } from './resetUserData';

const initialState: Availability[] = [];

export const availabilitySlice = createSlice({
  name: 'availabilities',
  initialState,
  reducers: {
    setAvailabilities: (state, { payload }: PayloadAction<Availability[]>) =>
      mergeList(state, payload, idOf, shouldUpdateVersionedItem),
    /** For one that is new; a stored one stays as it is. */
    addAvailability: (state, { payload }: PayloadAction<Availability>) =>
      mergeItem(state, payload, idOf, () => false),
    updateAvailability: (state, { payload }: PayloadAction<Availability>) =>
      mergeItem(state, payload, idOf, shouldUpdateVersionedItem),
    deleteAvailabilities: (state, { payload: ids }: PayloadAction<number[]>) =>
      without(state, ({ id }) => ids.includes(id)),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
