import type { RefreshSnapshot } from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api } from '../client';

export type TranslationEntry = { messageId: string; text: string };

export const general = {
  /** Everything the signed-in household may see. */
  getAllData: (includeHistory = false) =>
    api.get<RefreshSnapshot>(ApiPaths.REFRESH, { include_history: includeHistory }),

  sendFeedback: (feedback: string, type: number, key?: string) =>
    api.post<unknown>(ApiPaths.SEND_FEEDBACK, { feedback, type }, key),

  /** The texts of the user interface; null when the answer is empty. */
  getTranslations: () =>
    api.get<{ translations?: TranslationEntry[]; version: number } | null>(ApiPaths.TRANSLATIONS),

  translateText: (text: string, target: string) => api.get<string>(ApiPaths.TRANSLATE_TEXT, { text, target }),
};
