import { createSelectorCreator, lruMemoize, weakMapMemoize } from 'reselect';

import { ArrayUtil } from '../../utils';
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

/** For lists that are often built anew from the same entries: their readers then get the last list. */
export const createListSelector = createSelectorCreator({
  memoize: lruMemoize,
  memoizeOptions: { resultEqualityCheck: ArrayUtil.isSame },
  argsMemoize: lruMemoize,
}).withTypes<RootState>();

/** A result function that builds on its own last result. */
export const withLast = <Input, Result>(first: Result, next: (input: Input, last: Result) => Result) => {
  let last = first;

  return (input: Input): Result => (last = next(input, last));
};
