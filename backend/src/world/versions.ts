export type Versions = {
  /** The value that lists and the signed-in household carry. */
  readonly current: number;
  /** The version of a record that changes now. */
  next(): number;
};

/**
 * One rising counter for everything. A record takes the odd value and leaves
 * the even one above it as the current value: so it is newer than every list
 * sent before the change, and older than every list sent after it.
 */
export const createVersions = (): Versions => {
  let current = 0;

  return {
    get current() {
      return current;
    },
    next() {
      current += 2;
      return current - 1;
    },
  };
};
