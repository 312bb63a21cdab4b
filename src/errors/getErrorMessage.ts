/*
 * Chooses the text for a failure, from the most specific source to the most general: the answer's
 * `userError`, the caller's or the action's message, and last one of two fixed texts.
 */
import { isAxiosError } from 'axios';

import type { ErrorMessage } from '../types';
import { getErrorRecord } from './errorDetails';

const lostConnection: ErrorMessage = {
  id: 'app.error.default_network',
  body: 'You lost your connection. 😢',
};

const anyError: ErrorMessage = {
  id: 'app.error.default',
  body: 'Oops! We bumbled that one. Please try again or take a screenshot to submit beta feedback.',
};

const wordsOfTheBackend = (error: unknown): string | undefined => {
  const body: unknown = isAxiosError(error) ? error.response?.data : undefined;
  const userError = (body as { userError?: unknown } | null | undefined)?.userError;

  return typeof userError === 'string' && userError ? userError : undefined;
};

/** The backend's words for the user win over the caller's. Without any from the caller, those of the action count. */
export const getErrorMessage = (error: unknown, message?: ErrorMessage | null): ErrorMessage => {
  const isLostConnection = (error as { message?: unknown } | null | undefined)?.message === 'Network Error';

  // Only undefined falls back to the action's text; null is a caller's way to refuse it.
  const words = message === undefined ? getErrorRecord(error)?.message : message;

  // `||` also skips an empty text, so that the toast gets a fixed one instead.
  return wordsOfTheBackend(error) ?? (words || (isLostConnection ? lostConnection : anyError));
};
