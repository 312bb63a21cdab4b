/*
 * Turns a failure into a crash report with a level, the signed-in user and, for an axios error,
 * tags that name the request.
 */
import { isAxiosError, type AxiosError } from 'axios';

import { crashReporter } from '../platform/crashReporter';
import { connected } from './connectErrors';
import { getErrorStatus, isNetworkTimeoutError, isQuickNetworkError } from './errorDetails';

const requestTags = (error: AxiosError) => ({
  method: error.config?.method,
  url: error.config?.url,
  status: getErrorStatus(error) ?? 0,
  code: error.code,
});

/** Sends one crash report. */
export const logError =
  (error: unknown, extra?: Record<string, unknown>): (() => Promise<void>) =>
  async () => {
    try {
      const isNetworkFailure = isQuickNetworkError(error) || isNetworkTimeoutError(error);
      const userId = connected().signedInUserId();

      // The order of the spreads matters: `extra` may replace `errorData` and `level`, but the
      // tags and the user come after it and win.
      crashReporter.captureException(error, {
        errorData: (error as { data?: unknown } | null | undefined)?.data,
        level: isNetworkFailure ? 'warning' : 'error',
        ...extra,
        ...(isAxiosError(error) && { tags: requestTags(error) }),
        ...(userId ? { user: { id: userId } } : undefined),
      });
    } catch (failure) {
      // Nothing is thrown on, because `handleError` relies on this function not to reject.
      console.error('Unable to report an error', failure);
    }
  };
