import { isAxiosError } from 'axios';

import { getErrorRecord, handleError } from '../../../errors';
import { useAppDispatch } from '../../../store';
import type { ErrorMessage } from '../../../types';
import { GlobalSpinner } from '../../../utils';

type MessageOf = (error: unknown) => ErrorMessage | undefined;

const messageOfAction: MessageOf = error => getErrorRecord(error)?.message;

export const messageOfAnswer: MessageOf = error =>
  isAxiosError<{ message?: string } | null>(error) ? error.response?.data?.message : undefined;

/** Both resolve with whether the step may go on; a failure has been shown by then. */
export const useSaving = (messageOf = messageOfAction) => {
  const dispatch = useAppDispatch();

  const save = (run: () => Promise<unknown>) =>
    run().then(
      () => true,
      error => dispatch(handleError(error, messageOf(error))).then(() => false),
    );

  return { save, saveUnderSpinner: (run: () => Promise<unknown>) => save(() => GlobalSpinner.wrap(run)) };
};
