import { getIsoCountryCodeAsync } from 'expo-cellular';

/** Where the device cannot name its carrier's country. */
export const defaultCountryCode = 'US';

export const carrier = {
  /** As the device spells it; null when there is none to ask, and always on iOS, which no longer tells. */
  isoCountryCode: (): Promise<string | null> => getIsoCountryCodeAsync(),
};
