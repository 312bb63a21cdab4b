import { useSyncExternalStore } from 'react';

import { appState as source, type AppState } from '../platform/appState';
import { usePrevious } from './usePrevious';

const subscribe = (onChange: () => void) => {
  const subscription = source.subscribe(onChange);

  return () => subscription.remove();
};

const current = (): AppState => source.current();

/** `oldAppState` is the state at the previous display, so both are equal when something else caused this one. */
export const useAppState = (): { appState: AppState; oldAppState: AppState | undefined } => {
  const appState = useSyncExternalStore(subscribe, current, current);

  return { appState, oldAppState: usePrevious(appState) };
};
