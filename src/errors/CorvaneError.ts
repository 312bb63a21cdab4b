/** A failure the app itself detects; `code` is a member of `ERROR_CODES`. */
export class CorvaneError extends Error {
  override readonly name = 'CorvaneError';

  constructor(
    readonly code: number,
    readonly text?: string,
  ) {
    super('');
  }
}
