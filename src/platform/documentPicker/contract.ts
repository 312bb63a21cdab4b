type PickedDocument = {
  /** Of a copy in the app's cache. */
  uri: string;
  name: string;
  mimeType?: string;
  /** In bytes. */
  size?: number;
};

export type DocumentPicker = {
  /** Offers the files of these media types, such as "image/*". Resolves with nothing when none was chosen. */
  pick(types: readonly string[]): Promise<PickedDocument | undefined>;
};
