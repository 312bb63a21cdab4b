import { useRef } from 'react';

import { handleError, logError } from '../errors';
import { LoadingScreen } from '../features/onboarding/LoadingScreen/LoadingScreen';
import { useMonitoredEffect } from '../hooks';
import { UserServices } from '../live';
import { crashReporter } from '../platform/crashReporter';
import { store, useAppDispatch, useGlobals } from '../store';
import { AppStateAction, ChatTexts, UserAction } from '../store/actions';
import { select } from '../store/selectors';
import type { FallbackProps } from './ErrorBoundary';

/**
 * After the first crash of a run the user's data is dropped, in case it was the
 * cause, and the app begins again. After another one this picture stays.
 */
export const ErrorBoundaryFallback = ({ resetError }: FallbackProps) => {
  const dispatch = useAppDispatch();
  const { hasAccessToken } = useGlobals();
  const isShowing = useRef(false);

  const beginAgain = async () => {
    // The crashed app's services would go on beside those that the new one starts.
    await dispatch(UserServices.stop()).catch(error => dispatch(logError(error)));

    if (isShowing.current) {
      resetError();
    }
  };

  useMonitoredEffect(
    'ErrorBoundaryFallback.ResetUserData',
    () => {
      isShowing.current = true;

      if (!select.appState.hasHitErrorBoundary(store.getState())) {
        dispatch(ChatTexts.forgetAllElse());
        dispatch(AppStateAction.setTempVars({ hasHitErrorBoundary: true }));
        beginAgain().catch(error => dispatch(logError(error)));
      }

      return () => {
        isShowing.current = false;
      };
    },
    [],
  );

  useMonitoredEffect(
    'ErrorBoundaryFallback.FetchUser',
    () => {
      if (select.selfUser.id(store.getState()) || !hasAccessToken) return;

      dispatch(UserAction.fetchMyUserInfo())
        .then(() => {
          // The app has begun again by itself, and its services must go on.
          if (!isShowing.current) return;

          crashReporter.captureMessage(
            "User object is fetched in ErrorBoundaryFallback screen due to upgrading from a version that doesn't have the user object persisting change",
          );

          return beginAgain();
        })
        .catch(error => dispatch(handleError(error)));
    },
    [hasAccessToken],
  );

  return <LoadingScreen />;
};
