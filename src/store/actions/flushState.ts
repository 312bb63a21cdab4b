import { FLUSH } from 'redux-persist';

import type { AppThunk } from '../types';

/** Resolves when the device holds the state as it is now. */
export const flushState = (): AppThunk<Promise<void>> => async dispatch => {
  const writes: unknown[] = [];
  dispatch({ type: FLUSH, result: (write: unknown) => writes.push(write) });
  await Promise.all(writes);
};
