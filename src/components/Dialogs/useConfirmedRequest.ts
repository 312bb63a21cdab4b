import { useSaving } from '../../store';

/**
 * Gives what a dialog's main button does: it closes the dialog and runs the request under the spinner.
 * `afterwards` follows a success, once the spinner is gone; a failure shows as a toast.
 */
export const useConfirmedRequest = (
  dismissDialog: () => void,
  request: () => Promise<unknown>,
  afterwards?: () => void,
) => {
  const { saveUnderSpinner } = useSaving();

  return async () => {
    dismissDialog();
    if (!(await saveUnderSpinner(request))) return;

    // A keyboard can open the dialog again under the spinner.
    dismissDialog();
    afterwards?.();
  };
};
