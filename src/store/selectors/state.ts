import type { RootState } from '../types';

/** For memoised selectors that need the whole of it. */
export const state = { data: (tree: RootState) => tree };
