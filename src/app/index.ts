import { splash } from '../platform/splash';
import { connectFloors } from './connectFloors';

splash.keep();
connectFloors();

export { AppRoot } from './AppRoot';
