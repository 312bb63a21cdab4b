import { getErrorRecord, handleError } from '../../errors';
import { useAppDispatch } from '../../store';
import { GlobalSpinner } from '../../utils';

/** Runs a request and what follows it under the spinner. A failure shows as a toast and leaves the screen as it is. */
export const useCareRequest = () => {
  const dispatch = useAppDispatch();

  return (run: () => Promise<void>) => {
    GlobalSpinner.wrap(run).catch((error: unknown) =>
      dispatch(handleError(error, getErrorRecord(error)?.message)),
    );
  };
};
