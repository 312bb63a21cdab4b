import { useRef } from 'react';

import { handleError } from '../errors';
import type { ErrorMessage } from '../types';
import { GlobalSpinner } from '../utils';
import { useAppDispatch } from './hooks';

/**
 * Both ways of saving resolve with whether the caller may go on; a failure has been shown by then. It is told in the
 * words of `messageOf`, with null in general ones, and without that in those of the action.
 */
export const useSaving = (messageOf?: (error: unknown) => ErrorMessage | null, toastMs?: number) => {
  const dispatch = useAppDispatch();
  const isUnderSpinner = useRef(false);

  const report = (error: unknown) =>
    dispatch(handleError(error, messageOf?.(error), {}, true, null, undefined, undefined, toastMs));

  const save = (run: () => Promise<unknown>) =>
    run().then(
      () => true,
      async error => {
        await report(error);
        return false;
      },
    );

  // The spinner stops fingers, but not a keyboard, nor Android's screen reader.
  const saveUnderSpinner = async (run: () => Promise<unknown>) => {
    if (isUnderSpinner.current) return false;
    isUnderSpinner.current = true;

    return save(() => GlobalSpinner.wrap(run).finally(() => (isUnderSpinner.current = false)));
  };

  return { save, saveUnderSpinner };
};
