/** Fails like `Promise.all`, but only once every write has ended, so that another try overtakes none. */
export const settleAll = async (writes: Promise<unknown>[]) => {
  await Promise.allSettled(writes);
  await Promise.all(writes);
};
