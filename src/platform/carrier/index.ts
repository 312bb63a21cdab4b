import { getIsoCountryCodeAsync } from 'expo-cellular';

import type { Carrier } from './contract';

export type * from './contract';
export { defaultCountryCode } from './defaultCountryCode';

/** iOS no longer tells: there it is always null. */
export const carrier: Carrier = { isoCountryCode: () => getIsoCountryCodeAsync() };
