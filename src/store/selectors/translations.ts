import type { RootState } from '../types';

const noTexts: Readonly<Record<string, string>> = {};

export const translations = {
  data: (state: RootState) => state.translations,
  isLoaded: (state: RootState) => !!state.translations.en,
  /** The message texts by id; the backend sends them in English only. */
  byLang: (state: RootState, language: string) => (language === 'en' && state.translations.en) || noTexts,
};
