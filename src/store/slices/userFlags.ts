import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { UserFlags } from '../../types';
import { resetUserData } from './resetUserData';

const initialState: UserFlags = {};

export const userFlagSlice = createSlice({
  name: 'userFlags',
  initialState,
  reducers: {
    setUserFlags: (state, { payload }: PayloadAction<UserFlags>) =>
      !state._nsVersion || state._nsVersion < (payload._nsVersion ?? 0) ? payload : state,
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
