import { expo as manifest } from '../../../app.json';
import type { AppInfo } from './contract';

export const appInfo: AppInfo = {
  environment: 'development',
  version: manifest.version,
  build: manifest.android.versionCode,
  // A page cannot ask; playing a sound as if at full volume keeps it soft.
  getSystemVolume: async () => 1,
  getTimeSensitiveNotificationsStatus: async () => false,
};
