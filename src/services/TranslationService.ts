import { BackendService } from './backend/BackendService';
import type { TranslationEntry } from './backend/endpoints/general';

/** The message catalogue as a map from id to text. */
export const transformTranslations = (translations?: TranslationEntry[] | null): Record<string, string> =>
  Object.fromEntries((translations ?? []).map(({ messageId, text }) => [messageId, text]));

const translate = (text: string, target: string): Promise<string> =>
  BackendService.translateText(text, target);

/** Translates what people wrote. */
export const TranslationService = {
  translate,
  toSpanish: (text: string) => translate(text, 'es'),
  toEnglish: (text: string) => translate(text, 'en'),
};
