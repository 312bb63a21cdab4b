export type FileViewer = {
  /** Shows a local file in an app that knows its type. Rejects with a `NoViewerError` when there is none. */
  open(uri: string, displayName: string): Promise<void>;
};
