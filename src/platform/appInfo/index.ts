import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

import { settings } from '../../config/settings';
import { buildChoices } from '../buildChoices';
import { nativePhone } from '../nativePhone';
import type { AppInfo } from './contract';

export type * from './contract';

export const appInfo: AppInfo = {
  environment: buildChoices.environment,
  isDebug: __DEV__,
  version: nativeApplicationVersion ?? '',
  build: Number(nativeBuildVersion),
  segmentKey: settings.analyticsWriteKey,
  datadogClientToken: settings.remoteLogClientToken,
  datadogRUMAppId: settings.remoteLogApplicationId,
  getSystemVolume: async () => nativePhone?.getSystemVolume() ?? 1,
  getTimeSensitiveNotificationsStatus: async () =>
    nativePhone?.areTimeSensitiveNotificationsAllowed?.() ?? false,
};
