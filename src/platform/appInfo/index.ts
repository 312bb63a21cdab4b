import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';
import Constants from 'expo-constants';

import { settings } from '../../config/settings';
import { nativePhone } from '../nativePhone';
import type { AppEnvironment, AppInfo } from './contract';

export type * from './contract';

export const appInfo: AppInfo = {
  environment: (Constants.expoConfig?.extra?.environment as AppEnvironment | undefined) ?? 'development',
  isDebug: __DEV__,
  version: nativeApplicationVersion ?? '',
  build: Number(nativeBuildVersion),
  segmentKey: settings.analyticsWriteKey,
  datadogClientToken: settings.remoteLogClientToken,
  datadogRUMAppId: settings.remoteLogApplicationId,
  getSystemVolume: () => nativePhone.getSystemVolume(),
  getTimeSensitiveNotificationsStatus: () => nativePhone.areTimeSensitiveNotificationsAllowed(),
};
