import type { Press } from './contract';

export type * from './contract';

/** Phones see to that themselves. */
export const press: Press = { drop: () => {}, acceptSpaceKey: () => {} };
