import { handleError } from '../../errors';
import { clipboard } from '../../platform/clipboard';
import type { AppThunk } from '../../store';
import { showInfo } from '../../store/actions';

/** Puts the text on the clipboard and says so. */
export const copyText =
  (text: string, message = 'Copied to clipboard'): AppThunk<Promise<void>> =>
  async dispatch => {
    try {
      await clipboard.setText(text);
      dispatch(showInfo(message));
    } catch (error) {
      await dispatch(handleError(error));
    }
  };
