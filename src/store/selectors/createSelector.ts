import { createSelectorCreator, lruMemoize, weakMapMemoize } from 'reselect';

import type { RootState } from '../types';

/** For selectors of the state alone: one result is kept. */
export const createSelector = createSelectorCreator({
  memoize: lruMemoize,
  argsMemoize: lruMemoize,
}).withTypes<RootState>();

/**
 * For selectors with further arguments: a result is kept for each set of them,
 * so that two rows of a list do not take turns in throwing out each other's.
 */
export const createSelectorWeakMap = createSelectorCreator({
  memoize: weakMapMemoize,
  argsMemoize: weakMapMemoize,
}).withTypes<RootState>();
