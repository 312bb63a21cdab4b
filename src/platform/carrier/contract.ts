export type Carrier = {
  /** The country of the mobile carrier as the device spells it; null when there is none to ask. */
  isoCountryCode(): Promise<string | null>;
};
