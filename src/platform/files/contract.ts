export type Files = {
  /** The content of a local file; the blob knows its size and type. Rejects when it cannot be read. */
  readFile(uri: string): Promise<Blob>;
  /** The system clears temporary files away when it likes. */
  exists(uri: string): Promise<boolean>;
  readAsBase64(uri: string): Promise<string>;
  /** Downloads into the app's cache and resolves with the address of the new file. */
  downloadToCache(url: string, extension: string): Promise<string>;
  remove(uri: string): Promise<void>;
};
