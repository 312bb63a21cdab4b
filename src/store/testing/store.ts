import { assembleStore } from '../assembleStore';
import { rootReducer } from '../slices';
import type { RootState } from '../types';

/** A store of its own for each test, with the app's middleware and nothing kept. */
export const makeStore = (slices: Partial<RootState> = {}) =>
  assembleStore(rootReducer, { ...rootReducer(undefined, { type: 'start' }), ...slices });
