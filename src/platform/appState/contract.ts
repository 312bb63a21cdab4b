import type { Subscription } from '../Subscription';

/** "inactive" is a passing state: a call comes in, or the app switcher is open. */
export type AppState = 'active' | 'background' | 'inactive';

export type DeviceAppState = {
  current(): AppState;
  subscribe(listener: (state: AppState) => void): Subscription;
};
