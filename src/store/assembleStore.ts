import { configureStore, Tuple, type Reducer, type Store } from '@reduxjs/toolkit';

import { withBatches } from './batch';
import {
  createAuthMiddleware,
  createImagesCachingMiddleware,
  createPromiseMiddleware,
  createSentPostsMiddleware,
  createThunkMiddleware,
} from './middleware';
import type { AppDispatch, RootState } from './types';

type AppStore = Omit<Store<RootState>, 'dispatch'> & { dispatch: AppDispatch };

export const assembleStore = (reducer: Reducer<RootState>, preloadedState?: RootState): AppStore =>
  configureStore({
    reducer,
    preloadedState,
    middleware: () =>
      new Tuple(
        createThunkMiddleware(),
        createPromiseMiddleware(),
        createAuthMiddleware(),
        createImagesCachingMiddleware(),
        createSentPostsMiddleware(),
      ),
    enhancers: getDefaultEnhancers => getDefaultEnhancers({ autoBatch: false }).concat(withBatches),
    devTools: false,
  }) as unknown as AppStore;
