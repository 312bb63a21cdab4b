import { nativeApplicationVersion, nativeBuildVersion } from 'expo-application';

import { buildChoices } from '../buildChoices';
import { nativePhone } from '../nativePhone';
import type { AppInfo } from './contract';

export const appInfo: AppInfo = {
  environment: buildChoices.environment,
  version: nativeApplicationVersion ?? '',
  build: Number(nativeBuildVersion),
  getSystemVolume: async () => nativePhone?.getSystemVolume() ?? 1,
  getTimeSensitiveNotificationsStatus: async () =>
    nativePhone?.areTimeSensitiveNotificationsAllowed?.() ?? false,
};
