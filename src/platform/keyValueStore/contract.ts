export type KeyValueStore = {
  get(key: string): Promise<string | null | undefined>;
  /** All of the entries are written, or none. */
  setMany(entries: [string, string][]): Promise<void>;
  delMany(keys: string[]): Promise<void>;
};
