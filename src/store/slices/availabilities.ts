import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Availability } from '../../types';
import { maybeAddAvailability, maybeRemoveAvailabilities } from '../model/availabilities';
import { newest } from '../model/versioning';
import { idOf, ifChanged, mergeItem, merging, mergingList, plain } from './merging';
import { resetUserData } from './resetUserData';

const initialState: Availability[] = [];

export const availabilitySlice = createSlice({
  name: 'availabilities',
  initialState,
  reducers: {
    setAvailabilities: mergingList<Availability>(idOf, newest),
    /** For one that is new; a stored one stays as it is. */
    addAvailability: merging((state: Availability[], availability: Availability, before) =>
      ifChanged(state, maybeAddAvailability(plain(state), availability, before)),
    ),
    updateAvailability: merging((state: Availability[], availability: Availability, before) =>
      mergeItem(state, availability, idOf, newest, before),
    ),
    deleteAvailabilities: (state, { payload: ids }: PayloadAction<number[]>) =>
      ifChanged(state, maybeRemoveAvailabilities(plain(state), ids)),
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
