import { isSupportedCountry } from 'libphonenumber-js';

import { carrier, defaultCountryCode } from '../platform/carrier';

export const LocationInfoService = {
  defaultCountryCode,

  /** The country whose phone numbers this person most likely has; none where the phone does not tell. */
  async getCountryCode(): Promise<string | undefined> {
    const country = (await carrier.isoCountryCode().catch(() => null))?.toUpperCase();

    return country && isSupportedCountry(country) ? country : undefined;
  },
};
