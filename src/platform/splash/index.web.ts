import type { Splash } from './contract';

export type * from './contract';

/** A page has none. */
export const splash: Splash = { keep: () => {}, hide: () => {} };
