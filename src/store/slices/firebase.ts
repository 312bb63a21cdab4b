import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

/** The push token that the backend accepted last. */
type FirebaseState = { fcmToken?: string };

export const firebaseSlice = createSlice({
  name: 'firebase',
  initialState: {} as FirebaseState,
  reducers: {
    updateFcmToken: (state, { payload }: PayloadAction<{ fcmToken: string }>) => {
      state.fcmToken = payload.fcmToken;
    },
  },
});
