export class NoViewerError extends Error {
  constructor() {
    super('No app can open this type of file');
  }
}
