import { crashReporter } from '../platform/crashReporter';
import { connected } from './connectErrors';
import { isNetworkTimeoutError, isQuickNetworkError } from './errorDetails';

/** Sends one crash report. */
export const logError =
  (error: unknown, extra?: Record<string, unknown>): (() => Promise<void>) =>
  async () => {
    try {
      const isNetworkFailure = isQuickNetworkError(error) || isNetworkTimeoutError(error);
      const userId = connected().signedInUserId();

      crashReporter.captureException(error, {
        errorData: (error as { data?: unknown } | null | undefined)?.data,
        level: isNetworkFailure ? 'warning' : 'error',
        ...extra,
        ...(userId ? { user: { id: userId } } : undefined),
      });
    } catch (failure) {
      console.error('Unable to report an error', failure);
    }
  };
