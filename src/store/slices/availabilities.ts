import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Availability } from '../../types';
import { maybeAddAvailability, maybeRemoveAvailabilities } from '../model/availabilities';
import { shouldUpdateVersionedItem } from '../model/versioning';
import { idOf, ifChanged, mergeItem, mergeList, plain } from './merging';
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
      ifChanged(state, maybeAddAvailability(plain(state), payload)),
    updateAvailability: (state, { payload }: PayloadAction<Availability>) =>
      mergeItem(state, payload, idOf, shouldUpdateVersionedItem),
    deleteAvailabilities: (state, { payload: ids }: PayloadAction<number[]>) =>
      ifChanged(state, maybeRemoveAvailabilities(plain(state), ids)),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
