export type ImageCache = {
  /** Loads the pictures into the disk cache; resolves with whether all of them came. */
  prefetch(urls: string[]): Promise<boolean>;
  clearMemory(): Promise<void>;
  clearDisk(): Promise<void>;
};
