import { isSupportedCountry } from 'libphonenumber-js';

import { carrier, defaultCountryCode } from '../platform/carrier';

export const LocationInfoService = {
  defaultCountryCode,

  /** The country whose phone numbers this person most likely has. */
  async getCountryCode(): Promise<string> {
    try {
      const country = (await carrier.isoCountryCode())?.toUpperCase();

      return country && isSupportedCountry(country) ? country : defaultCountryCode;
    } catch {
      return defaultCountryCode;
    }
  },
};
