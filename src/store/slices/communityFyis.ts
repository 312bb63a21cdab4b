import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { CommunityFyi } from '../../types';
import { idOf } from '../../utils';
import { newest } from '../model/versioning';
import { mergingItem, mergingList, without } from './merging';

export const communityFyiSlice = createSlice({
  name: 'communityFyi',
  initialState: [] as CommunityFyi[],
  reducers: {
    setCommunityFyis: mergingList<CommunityFyi>(idOf, newest),
    addOrUpdateFyi: mergingItem<CommunityFyi>(idOf, newest),
    deleteFyi: (state, { payload }: PayloadAction<{ id: number }>) =>
      without(state, ({ id }) => id === payload.id),
  },
});
