import { Platform } from 'react-native';

import { compareAppVersionTo } from '../errors';
import { useGlobals } from './hooks';

/** Whether the store has a newer app than this one. */
export const useUpdateApp = (): boolean => {
  const globals = useGlobals();
  const { version, build } = Platform.select({
    ios: { version: globals.latestTestFlightVersionNumber, build: globals.latestTestFlightBuildNumber },
    android: { version: globals.latestAndroidAppVersion, build: globals.latestAndroidAppBuild },
    default: { version: '0', build: 0 },
  });

  // Tests on a phone would get stuck behind the banner.
  return !Platform.isTesting && version !== undefined && compareAppVersionTo(version, build ?? 0) < 0;
};
