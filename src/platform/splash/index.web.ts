import type { Splash } from './contract';

/** A page has none. */
export const splash: Splash = { keep: () => {}, hide: () => {} };
