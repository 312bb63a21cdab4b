export type TimeZone = {
  /** By its IANA name, such as "America/New_York". */
  name(): string;
  /** Whether the hours that the app shows are still those of the zone in which it started. */
  isOutdated(): boolean;
};
