import type { Press } from './contract';

/** Phones see to that themselves. */
export const press: Press = { drop: () => {}, acceptSpaceKey: () => {} };
