import { handleError } from '../../errors';
import { openMailClientPicker } from '../../routing';
import { useAppDispatch } from '../../store';
import { CommonUtil } from '../../utils';

/** iOS shows no sheet while the dialog still fades out, and the sheet would count as open from then on. */
const PAUSE_AFTER_DIALOG_MS = 500;

/** What the e-mail addresses in a dialog's text do: the `linkHandler` of that text. */
export const useDialogAddresses = (dismissDialog: () => void) => {
  const dispatch = useAppDispatch();

  const writeTo = async (address: string) => {
    dismissDialog();
    await CommonUtil.sleep(PAUSE_AFTER_DIALOG_MS);
    await openMailClientPicker(address);
  };

  return {
    mailto: (address: string) => {
      writeTo(address).catch((error: unknown) => dispatch(handleError(error)));
    },
  };
};
