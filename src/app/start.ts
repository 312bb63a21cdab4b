import '../platform/timeZone';
import '../utils/extendDayjs';

import { press } from '../platform/press';
import { splash } from '../platform/splash';
import { AppRoot } from './AppRoot';
import { connectFloors } from './connectFloors';

/**
 * Sets up what the app needs, and gives it. A file that exports only components would keep the app running when a
 * developer changes what was set up here, and the new copy would lack it.
 */
export const start = () => {
  splash.keep();
  press.acceptSpaceKey();
  connectFloors();

  return AppRoot;
};
