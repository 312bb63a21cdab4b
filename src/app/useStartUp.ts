import { useRef } from 'react';

import { RouteConstants } from '../constants';
import { useAppState, useMonitoredEffect, useNetInfo } from '../hooks';
import { attribution } from '../platform/attribution';
import { crashReporter } from '../platform/crashReporter';
import { getCurrentRoute, useStackNavigator } from '../routing';
import { PlatformService } from '../services';
import { store, useAppSelector, useGlobals } from '../store';
import {
  AppSetupAction,
  AppStateAction,
  AuthAction,
  DeviceAction,
  LocationAction,
  PermissionAction,
  reportQuietly,
  TranslationAction,
  UserActionType,
} from '../store/actions';
import { select } from '../store/selectors';
import { CommonUtil, EModalName, ModalManager } from '../utils';
import { readAccessToken, readAccessTokenAgain } from './accessToken';
import { repeatable, useAskAgain } from './askAgain';
import { useCodePush } from './CodePushContext';
import { handleOpenReport } from './referral';

const { SIGNUP_WITH_PHONE, CONFIRM_CODE } = RouteConstants.auth;
const { dispatch, getState } = store;

/** Lets a returning app draw before it asks the backend for things. */
const SETTLING_TIME_MS = 500;

const report = reportQuietly(dispatch);

const translations = repeatable(() => dispatch(TranslationAction.fetchTranslations()).catch(report));
const setUp = repeatable(() => dispatch(AppSetupAction.setup()).catch(report));

const launch = async () => {
  const userId = select.selfUser.id(getState());

  if (userId) {
    crashReporter.setUser({ id: String(userId) });
  }

  dispatch(DeviceAction.fetchDeviceInfo()).catch(report);
  dispatch(LocationAction.fetchCountryCode()).catch(report);

  await dispatch(readAccessToken());
};

/** Everything that happens by itself as the app starts, returns or goes online; effects of one moment run in this order. */
export const useStartUp = (isRestored: boolean) => {
  const { appState } = useAppState();
  const hasBeenAway = useRef(false);
  const openingCount = useRef(0);
  const { hasAccessToken, isValidUserObject, isTranslationsDataLoaded, isBranchIOInitialized } = useGlobals();
  const isUserDataLoaded = useAppSelector(select.appState.isUserDataLoaded);
  const shouldResetStateOnLaunch = useAppSelector(select.appState.shouldResetStateOnLaunch);
  const hasClearedImageCacheBefore = useAppSelector(select.appState.hasClearedImageCacheBefore);
  const branchParams = useAppSelector(select.appState.branchParams);
  const { prevNetInfoState, netInfoState } = useNetInfo();
  const { navigateToNextStack, navigateToAuthStack } = useStackNavigator();
  const { status: updateStatus } = useCodePush();

  const isActive = appState === 'active';
  // What was on the screen as the parent left counts as read only once the backend has answered.
  const badgeCount = useAppSelector(state => {
    if (isActive) return undefined;
    return isUserDataLoaded ? select.common.totalUnreadChats(state, false, true) : 0;
  });
  const isOnline = netInfoState !== false;
  const isUserDataMissing = hasAccessToken === true && !isUserDataLoaded;
  const isStuckOffline = !isOnline && (!isTranslationsDataLoaded || isUserDataMissing);
  // A link decides only where a signed-out app begins, and on a bad network its service takes seconds to tell.
  const isBeginningKnown = hasAccessToken === true || isBranchIOInitialized;

  useMonitoredEffect(
    'App.CodePushStatusChange',
    () => {
      const isSettled = updateStatus === 'up-to-date' || updateStatus === 'update-installed';

      if (isValidUserObject && hasAccessToken && isSettled) {
        dispatch(AuthAction.maybeUpdateCodePushVersion()).catch(report);
      }
    },
    [updateStatus, hasAccessToken, isValidUserObject],
  );

  useMonitoredEffect(
    'App.HideNoNetworkModal',
    () => {
      const isFirstReading = prevNetInfoState === null;

      if (isFirstReading && netInfoState === false && hasAccessToken === undefined) {
        ModalManager.toggle(EModalName.NO_NETWORK, true);
      } else if (netInfoState) {
        ModalManager.toggle(EModalName.NO_NETWORK, false);
      }
    },
    [prevNetInfoState, netInfoState],
  );

  useMonitoredEffect(
    'App.AppSetupNoNetworkNeed',
    () => {
      hasBeenAway.current ||= appState === 'background';

      if (isActive) {
        dispatch(PermissionAction.updateAllPermissions()).catch(report);
      }
    },
    [appState],
  );

  useMonitoredEffect(
    'App.GiveUpLeftPushToken',
    () => {
      if (isActive) {
        dispatch(DeviceAction.giveUpLeftFcmToken()).catch(report);
      }
    },
    [appState],
  );

  useMonitoredEffect(
    'App.UpdateBadgeIconCount',
    () => {
      if (badgeCount !== undefined) {
        PlatformService.setBadgeCount(badgeCount).catch(report);
      }
    },
    [badgeCount],
  );

  useMonitoredEffect(
    'App.AppLaunch',
    () => {
      if (shouldResetStateOnLaunch) {
        dispatch({ type: UserActionType.RESET_USER_DATA });
      }

      launch().catch(report);
    },
    [],
  );

  useMonitoredEffect(
    'App.FetchTranslations',
    () => {
      if (isActive) {
        CommonUtil.sleep(SETTLING_TIME_MS).then(translations.again).catch(report);
      }
    },
    [appState],
  );

  useMonitoredEffect(
    'App.SetMetadata',
    () => {
      if (hasAccessToken && isActive) {
        CommonUtil.sleep(SETTLING_TIME_MS)
          .then(() => dispatch(AuthAction.setMetadata()))
          .catch(report);
      }
    },
    [hasAccessToken, appState],
  );

  useMonitoredEffect(
    'App.AppSetupPostTokenValidation',
    () => {
      if (hasAccessToken) {
        setUp.run().catch(report);
      }
    },
    [hasAccessToken],
  );

  useMonitoredEffect(
    'App.ResetNavigationStackOnNewBranchParams',
    () => {
      // The router below waits for the first opening, and so for a link that comes in time.
      const isAfterStart = hasBeenAway.current || openingCount.current > 1;
      const hasReturnedWithLink = !hasAccessToken && isAfterStart && branchParams;

      getCurrentRoute()
        .then(async route => {
          const isSigningIn = route?.name === SIGNUP_WITH_PHONE || route?.name === CONFIRM_CODE;
          if (hasReturnedWithLink && !isSigningIn) {
            await navigateToAuthStack();
          }
        })
        .catch(report);
    },
    [branchParams],
  );

  useMonitoredEffect(
    'App.FetchBranchParams',
    () => {
      const subscription = attribution.subscribe(opening => {
        openingCount.current += 1;
        dispatch(handleOpenReport(opening)).catch(report);
      });

      return () => subscription.remove();
    },
    [],
  );

  useMonitoredEffect(
    'App.ClearImageCache',
    () => {
      if (!hasClearedImageCacheBefore) {
        dispatch(AppStateAction.clearImageCache()).catch(report);
      }
    },
    [hasClearedImageCacheBefore],
  );

  useMonitoredEffect(
    'App.NavigationRouter',
    () => {
      // While a sign-in is under way its user is stored already and its token is not.
      const isSignedOut = hasAccessToken === false && !select.appState.isSubmitting(getState());
      const isSignedIn = hasAccessToken === true && isValidUserObject;

      if (
        (isSignedIn || isSignedOut) &&
        isTranslationsDataLoaded &&
        isRestored &&
        isBeginningKnown &&
        hasClearedImageCacheBefore
      ) {
        navigateToNextStack().catch(report);
      }
    },
    [
      isRestored,
      isTranslationsDataLoaded,
      hasAccessToken,
      isValidUserObject,
      isBeginningKnown,
      hasClearedImageCacheBefore,
    ],
  );

  useMonitoredEffect(
    'App.ReadAccessTokenAgain',
    () => {
      if (isActive) {
        dispatch(readAccessTokenAgain()).catch(report);
      }
    },
    [appState],
  );

  // The token is often known before the first reading of the network, and the parent would wait without a word.
  useMonitoredEffect(
    'App.ExplainWaitingOffline',
    () => {
      if (!isStuckOffline) return;

      ModalManager.toggle(EModalName.NO_NETWORK, true);

      return () => ModalManager.toggle(EModalName.NO_NETWORK, false);
    },
    [isStuckOffline],
  );

  useAskAgain('App.AskAgainForTranslations', () => translations.again().catch(report), {
    isMissing: !isTranslationsDataLoaded,
    isActive,
    isOnline,
  });

  useAskAgain('App.AskAgainForUserData', () => setUp.again().catch(report), {
    isMissing: isUserDataMissing,
    isActive,
    isOnline,
  });
};
