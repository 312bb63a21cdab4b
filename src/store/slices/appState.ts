import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { Directory, PostTranslation, PseudoDirectory } from '../../types';

/** Settings of the app that survive a restart. One that was never written is absent. */
export type PermVars = {
  isUserDataLoaded?: boolean;
  shouldResetStateOnLaunch?: boolean;
  countryCode?: string;
  /** By chat id, then by post id. */
  postTranslations?: Record<number, Record<number, PostTranslation> | undefined>;
  tabsSelectedDirectory?: Directory | PseudoDirectory;
  permanentlyDismissedPromos?: string[];
  hasClearedImageCacheBefore?: boolean;
  pillInstructionalTextNumShown?: number;
  /** False once the deep-link service has opened for the first time. */
  isBranchFirstSession?: boolean;
  appOpenTsForUserGuidePromo?: string;
  lastReviewPromptTs?: string;
  hasAskedForAndroidNotificationPermission?: boolean;
  /** Of the notifications that were tapped, the latest last. */
  followedNotificationIds?: readonly (string | number | undefined)[];
  /** When the app last started itself anew, in milliseconds since the epoch. */
  restartedAt?: number;
  latestAndroidAppVersion?: string;
  latestAndroidAppBuild?: number;
  latestTestFlightBuildNumber?: number;
  latestTestFlightVersionNumber?: string;
  enableEmailVerification?: boolean;
  adminPostPindleUserId?: number;
  quilletUserId?: number;
  smartCalendarVideoUrl?: string;
  foregroundingRefreshIntervalSeconds?: number;
};

const initialState: PermVars = { postTranslations: {}, isBranchFirstSession: true };

export const appStateSlice = createSlice({
  name: 'app-state',
  initialState,
  reducers: {
    addValue: (state, { payload }: PayloadAction<Partial<PermVars>>) => {
      Object.assign(state, payload);
    },
    setCountryCode: (state, { payload }: PayloadAction<{ countryCode: string }>) => {
      state.countryCode = payload.countryCode;
    },
  },
});
