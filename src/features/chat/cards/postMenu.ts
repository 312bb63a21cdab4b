import { copyText, type ContextMenuEntry } from '../../../components';
import { EActionSheetIds } from '../../../constants';
import { handleError } from '../../../errors';
import { SheetRegistry } from '../../../routing';
import { TranslationService } from '../../../services';
import type { AppDispatch, AppThunk } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import type { TextItem } from '../../../store/model';
import { TextUtil } from '../../../utils';

type Language = 'en' | 'es';

const translators: Record<Language, (text: string) => Promise<string>> = {
  en: TranslationService.toEnglish,
  es: TranslationService.toSpanish,
};

const translatePost =
  ({ id, chatId, text, original }: TextItem, language: Language): AppThunk<Promise<void>> =>
  async dispatch => {
    if (!text || !original || !chatId) return;
    try {
      const translation = await translators[language](text);
      dispatch(AppStateAction.setPostTranslationData(chatId, Number(id), translation, language, original));
    } catch (error) {
      await dispatch(handleError(error, 'The message could not be translated. Please try again.'));
    }
  };

/** What can be done with any text, also before the backend has it. */
export const getTextEntries = (dispatch: AppDispatch): ContextMenuEntry[] => [
  {
    key: 'copy',
    text: 'Copy',
    icon: 'Copy',
    onPress: (text: string, isAsTyped?: boolean) =>
      dispatch(copyText(isAsTyped ? text : TextUtil.toPlainText(text))),
  },
  {
    key: 'select',
    text: 'Select Text',
    onPress: (text: string, isAsTyped?: boolean) =>
      SheetRegistry.show(EActionSheetIds.SELECT_TEXT, { text, isAsTyped }).catch(error =>
        dispatch(handleError(error)),
      ),
  },
];

export const getTranslationEntries = (dispatch: AppDispatch, item: TextItem): ContextMenuEntry[] => {
  const entries: (ContextMenuEntry & { language: Language })[] = [
    {
      key: 'translate-en',
      text: 'View in English',
      language: 'en',
      onPress: () => dispatch(translatePost(item, 'en')),
    },
    {
      key: 'translate-es',
      text: 'Ver en español',
      language: 'es',
      onPress: () => dispatch(translatePost(item, 'es')),
    },
  ];

  return entries.filter(({ language }) => language !== item.translatedTo);
};

/** A text in markup unless it `isAsTyped`, for each of those entries. */
export const getTextParams = (text?: string | null, isAsTyped = false) => ({
  copy: [text ?? '', isAsTyped],
  select: [text ?? '', isAsTyped],
});
