export type TimeZone = {
  /** By its IANA name, such as "America/New_York". */
  name(): string;
};
