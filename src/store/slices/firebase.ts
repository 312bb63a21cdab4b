import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

type FirebaseState = {
  /** The push token that the backend accepted last. */
  fcmToken?: string;
  /** True from a sign-out until the token has been given up, or registered for the next household. */
  isTokenLeft?: boolean;
};

export const firebaseSlice = createSlice({
  name: 'firebase',
  initialState: {} as FirebaseState,
  reducers: {
    updateFcmToken: (_state, { payload }: PayloadAction<{ fcmToken: string }>) => ({
      fcmToken: payload.fcmToken,
    }),
    setIsTokenLeft: (state, { payload }: PayloadAction<boolean>) => {
      state.isTokenLeft = payload;
    },
  },
});
