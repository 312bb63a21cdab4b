import { getErrorRecord, handleError } from '../../errors';
import { useAppDispatch } from '../../store';
import { GlobalSpinner } from '../../utils';

/** Runs a request under the spinner and shows its failure; resolves with whether it succeeded. */
export const useRequest = () => {
  const dispatch = useAppDispatch();

  return (request: () => Promise<unknown>): Promise<boolean> =>
    GlobalSpinner.wrap(request).then(
      () => true,
      async (error: unknown) => {
        await dispatch(handleError(error, getErrorRecord(error)?.message));
        return false;
      },
    );
};
