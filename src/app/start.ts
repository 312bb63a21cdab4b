import '../platform/timeZone';
import '../utils/extendDayjs';

import { press } from '../platform/press';
import { splash } from '../platform/splash';
import { connectFloors } from './connectFloors';

splash.keep();
press.acceptSpaceKey();
connectFloors();

export { AppRoot } from './AppRoot';
