import { BackendService, transformTranslations } from '../../services';
import { translationSlice } from '../slices';
import type { AppThunk } from '../types';

export const TranslationAction = {
  fetchTranslations: (): AppThunk<Promise<void>> => async dispatch => {
    const answer = await BackendService.getTranslations();
    const messages = transformTranslations(answer?.translations);
    dispatch(translationSlice.actions.updateTranslations({ messages, version: answer?.version ?? 0 }));
  },

  /** A text without a translation shows its default; nobody needs to know but us. */
  handleIntlError: (error: unknown): void => {
    console.debug('Intl Error', error);
  },
};
