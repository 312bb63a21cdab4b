export type SecureEntry = { account: string; password: string };

/** The device's secure store, which holds one entry at most. */
export type SecureStore = {
  set(entry: SecureEntry): Promise<void>;
  get(): Promise<SecureEntry | null>;
  reset(): Promise<void>;
};
