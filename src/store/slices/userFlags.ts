import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { UserFlags } from '../../types';

export const userFlagSlice = createSlice({
  name: 'userFlags',
  initialState: {} as UserFlags,
  reducers: {
    setUserFlags: (state, { payload }: PayloadAction<UserFlags>) =>
      !state._nsVersion || state._nsVersion < (payload._nsVersion ?? 0) ? payload : state,
  },
});
