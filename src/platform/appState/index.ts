import { AppState as NativeAppState, type AppStateStatus } from 'react-native';

import type { AppState, DeviceAppState } from './contract';

export type * from './contract';

const toAppState = (status: AppStateStatus): AppState =>
  status === 'active' || status === 'background' ? status : 'inactive';

export const appState: DeviceAppState = {
  current: () => toAppState(NativeAppState.currentState),
  subscribe: listener => NativeAppState.addEventListener('change', status => listener(toAppState(status))),
};
