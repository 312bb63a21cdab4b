import type { Carrier } from './contract';

export type * from './contract';
export { defaultCountryCode } from './defaultCountryCode';

export const carrier: Carrier = { isoCountryCode: async () => null };
