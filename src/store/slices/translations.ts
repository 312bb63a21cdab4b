import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

type Catalogue = Record<string, string>;

type TranslationsState = {
  version: number;
  /** The texts of the interface by message id; absent until the backend has answered, be it without any. */
  en?: Catalogue;
};

const initialState: TranslationsState = { version: 0 };

export const translationSlice = createSlice({
  name: 'translations',
  initialState,
  reducers: {
    /** Replaces the whole catalogue, unless the stored one is as new. */
    updateTranslations: (
      state,
      { payload: { messages, version } }: PayloadAction<{ messages: Catalogue; version: number }>,
    ) => (!state.version || state.version < version ? { en: messages, version } : state),
  },
});
