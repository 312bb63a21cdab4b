/** Where the device cannot name its carrier's country. */
export const defaultCountryCode = 'US';
