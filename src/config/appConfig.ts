import { appInfo } from '../platform/appInfo';
import { settings } from './settings';

export const appConfig = {
  AppInfo: {
    ...appInfo,
    isDebug: __DEV__,
    // The keys are empty in a build that reports nowhere.
    segmentKey: settings.analyticsWriteKey,
    datadogClientToken: settings.remoteLogClientToken,
    datadogRUMAppId: settings.remoteLogApplicationId,
  },
};
