import type { Reducer, Store } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';

import { appState } from '../platform/appState';
import { flushState } from './actions';
import { assembleStore } from './assembleStore';
import { persistConfig } from './persistence';
import { rootReducer } from './slices';
import type { RootState } from './types';

export const store = assembleStore(
  persistReducer(persistConfig, rootReducer) as unknown as Reducer<RootState>,
);

const flush = () => {
  store.dispatch(flushState()).catch(error => console.error('Unable to store the state', error));
};

/**
 * Tells when the state of the last run is back. Every slice then waits its turn
 * to be looked at, which would hold up the first real changes for seconds.
 */
export const persistor = persistStore(store as unknown as Store, null, flush);

// Changes reach the device with a delay, which an app that leaves the screen may not live to see.
appState.subscribe(state => {
  if (state !== 'active') flush();
});
