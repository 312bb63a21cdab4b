import { getErrorRecord, handleError } from '../errors';
import type { ErrorMessage } from '../types';
import { GlobalSpinner } from '../utils';
import { useAppDispatch } from './hooks';

type MessageOf = (error: unknown) => ErrorMessage | undefined;

const messageOfAction: MessageOf = error => getErrorRecord(error)?.message;

/** Both resolve with whether the caller may go on; a failure has been shown by then. */
export const useSaving = (messageOf = messageOfAction, toastMs?: number) => {
  const dispatch = useAppDispatch();

  const report = (error: unknown) =>
    dispatch(handleError(error, messageOf(error), {}, true, null, undefined, undefined, toastMs));

  const save = (run: () => Promise<unknown>) =>
    run().then(
      () => true,
      error => report(error).then(() => false),
    );

  return { save, saveUnderSpinner: (run: () => Promise<unknown>) => save(() => GlobalSpinner.wrap(run)) };
};
