import { BackendService, transformTranslations } from '../../services';
import { translationSlice } from '../slices';
import type { AppThunk } from '../types';

export const TranslationAction = {
  fetchTranslations: (): AppThunk<Promise<void>> => async dispatch => {
    const { translations, version } = await BackendService.getTranslations();
    dispatch(
      translationSlice.actions.updateTranslations({ messages: transformTranslations(translations), version }),
    );
  },

  /** A text without a translation shows its default; nobody needs to know but us. */
  handleIntlError: (error: unknown): void => {
    console.debug('Intl Error', error);
  },
};
