import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { resetUserData } from './resetUserData';

/** The push token that the backend accepted last. */
type FirebaseState = { fcmToken?: string };

const initialState: FirebaseState = {};

export const firebaseSlice = createSlice({
  name: 'firebase',
  initialState,
  reducers: {
    updateFcmToken: (state, { payload }: PayloadAction<{ fcmToken: string }>) => {
      state.fcmToken = payload.fcmToken;
    },
  },
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
