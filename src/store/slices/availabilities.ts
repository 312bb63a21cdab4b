import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Availability } from '../../types';
import { idOf } from '../../utils';
import { maybeAddAvailability, maybeRemoveAvailabilities } from '../model/availabilities';
import { newest } from '../model/versioning';
import { ifChanged, merging, mergingItem, mergingList, plain } from './merging';

export const availabilitySlice = createSlice({
  name: 'availabilities',
  initialState: [] as Availability[],
  reducers: {
    setAvailabilities: mergingList<Availability>(idOf, newest),
    /** For one that is new; a stored one stays as it is. */
    addAvailability: merging((state: Availability[], availability: Availability, before) =>
      ifChanged(state, maybeAddAvailability(plain(state), availability, before)),
    ),
    updateAvailability: mergingItem<Availability>(idOf, newest),
    deleteAvailabilities: (state, { payload: ids }: PayloadAction<number[]>) =>
      ifChanged(state, maybeRemoveAvailabilities(plain(state), ids)),
  },
});
