import { expo as manifest } from '../../../app.json';
import { settings } from '../../config/settings';
import type { AppInfo } from './contract';

export type * from './contract';

export const appInfo: AppInfo = {
  environment: 'development',
  isDebug: __DEV__,
  version: manifest.version,
  build: manifest.android.versionCode,
  segmentKey: settings.analyticsWriteKey,
  datadogClientToken: settings.remoteLogClientToken,
  datadogRUMAppId: settings.remoteLogApplicationId,
  // A page cannot ask; playing a sound as if at full volume keeps it soft.
  getSystemVolume: async () => 1,
  getTimeSensitiveNotificationsStatus: async () => false,
};
