import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { MinimalUser } from '../../types';
import { plain } from './merging';

export const minimalUserSlice = createSlice({
  name: 'minimalUsers',
  initialState: {} as Record<number, MinimalUser>,
  reducers: {
    setMinimalUsers: (state, { payload }: PayloadAction<MinimalUser[]>) => {
      const stored = plain(state);
      for (const user of payload) {
        if (!user.hash || stored[user.id]?.hash !== user.hash) state[user.id] = user;
      }
    },
  },
});
