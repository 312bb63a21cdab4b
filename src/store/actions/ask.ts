import type { AppThunk, RootState } from '../types';

/** An answer, with what the store held when it was asked for: it may know of nothing that has changed since. */
export type Asked<Answer> = Answer & { before: RootState };

export const ask =
  <Answer extends object>(request: () => Promise<Answer>): AppThunk<Promise<Asked<Answer>>> =>
  async (_dispatch, getState) => {
    const before = getState();

    return { ...(await request()), before };
  };
