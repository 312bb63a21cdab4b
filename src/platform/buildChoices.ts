import Constants from 'expo-constants';

import type { AppEnvironment } from './appInfo/contract';

/** What `app.config.ts` hands to the running app. */
export type BuildChoices = {
  environment: AppEnvironment;
  hasAttributionKey: boolean;
  /** Without Google's services file, Android gives the app no address for push messages. */
  hasGoogleServices: boolean;
};

export const buildChoices: BuildChoices = {
  environment: 'development',
  hasAttributionKey: false,
  hasGoogleServices: false,
  ...Constants.expoConfig?.extra,
};
