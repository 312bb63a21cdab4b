import { isAxiosError, type AxiosError } from 'axios';

import type { ErrorMessage } from '../types';
import { toastMs, type ToastStay } from '../utils';
import { connected } from './connectErrors';
import { isHeldBack, tokenOfHeader } from './errorDetails';
import { getErrorMessage } from './getErrorMessage';
import { logError } from './logError';
import { showError } from './showError';

/** The tear-down that follows takes its own time, and reports its own failures. */
const signOut = (): void => {
  new Promise(resolve => resolve(connected().signOut())).catch(failure => logError(failure)());
};

/** An answer to a request of an earlier sign-in says nothing about the present one. */
const hasRevokedCurrentToken = ({ config, response }: AxiosError): boolean => {
  const { detail } = (response?.data ?? {}) as { detail?: unknown };
  const token = tokenOfHeader(config?.headers.Authorization);

  return (
    response?.status === 403 &&
    detail === 'Invalid token.' &&
    token !== undefined &&
    token === connected().currentToken()
  );
};

/**
 * The one way to report a failure: shows a toast, signs out when the backend has
 * revoked the token, and sends one crash report, unless the app itself held the
 * request back. Dispatch what it returns; that never rejects.
 */
export const handleError =
  <State = unknown>(
    error: unknown,
    message?: ErrorMessage | null,
    extra: Record<string, unknown> = {},
    showToast: boolean | null = true,
    onPress?: ((getState: () => State) => unknown) | null,
    showActionButton?: boolean,
    actionButtonLabel?: string,
    stay: ToastStay = toastMs.error,
    onHide?: () => void,
  ) =>
  // Names none of the store's types, so that every dispatch accepts it.
  async (_dispatch?: unknown, getState?: () => State): Promise<void> => {
    try {
      if (isAxiosError(error) && hasRevokedCurrentToken(error)) {
        signOut();
      }

      if (showToast) {
        showError(
          getErrorMessage(error, message),
          () => onPress?.(getState as () => State),
          showActionButton,
          actionButtonLabel,
          stay,
          onHide,
        );
      }
    } catch (failure) {
      await logError(failure)();
    }

    if (!isHeldBack(error)) await logError(error, extra)();
  };
