import { handleError } from '../../errors';
import { clipboard } from '../../platform/clipboard';
import type { AppThunk } from '../../store';
import { showAlert } from '../../store/actions';

/** Puts the text on the clipboard and says so. */
export const copyText =
  (text: string, message = 'Copied to clipboard'): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      await clipboard.setText(text);
      dispatch(showAlert({ type: 'info', duration: 4000, message }));
    } catch (error) {
      await dispatch(handleError(error));
    }
  };
