import { getErrorRecord, handleError } from '../../errors';
import { useAppDispatch } from '../../store';
import { GlobalSpinner } from '../../utils';

/**
 * Gives what a dialog's main button does: it closes the dialog and runs the request under the spinner.
 * `afterwards` follows a success, once the spinner is gone; a failure shows as a toast.
 */
export const useConfirmedRequest = (
  dismissDialog: () => void,
  request: () => Promise<unknown>,
  afterwards?: () => void,
) => {
  const dispatch = useAppDispatch();

  return () => {
    dismissDialog();
    GlobalSpinner.wrap(request)
      .then(afterwards)
      .catch((error: unknown) => dispatch(handleError(error, getErrorRecord(error)?.message)));
  };
};
