import { Platform } from 'react-native';

import { appConfig } from '../../config';
import { settings } from '../../config/settings';
import { ESignInFlow } from '../../constants';
import { withRecordForStatus } from '../../errors';
import { deviceInfo } from '../../platform/deviceInfo';
import { BackendService, KeychainService, PermissionService, type SignInRequest } from '../../services';
import type { ActionErrorRecord, SelfUserResponse } from '../../types';
import { TextUtil } from '../../utils';
import { batch } from '../batch';
import { select } from '../selectors';
import { signOutFinished } from '../signOut';
import type { AppThunk } from '../types';
import { AppStateAction } from './AppStateAction';
import { DeviceAction } from './DeviceAction';
import { flushState } from './flushState';
import { GlobalAction } from './GlobalAction';
import { reportQuietly } from './reportQuietly';
import { updateLocalUser } from './updateLocalUser';

export const AuthActionType = { SIGN_OUT: 'SIGN_OUT' } as const;

export type SignOutAction = { type: typeof AuthActionType.SIGN_OUT; shouldDeleteToken: boolean };

export const AuthActionError = {
  INVALID_CODE: {
    message: {
      id: 'error.post.register_or_signin.401.invalid_code',
      defaultMessage: 'Verification failed. Check code. Press send code again if you need to.',
    },
  },
  PHONE_NOT_APPROVED: {
    message: {
      id: 'error.post.verify_phone.400.not_on_approval_list',
      defaultMessage: `Check phone number you entered. It’s not on the approved list. If you’re sure, email us at ${settings.supportEmail} to get added to the waitlist. Please mention who (phone number) invited you.`,
    },
  },
  MALFORMED_PHONE_NUMBER: {
    message: {
      id: 'error.post.verify_phone.400.malformed_phone_number',
      defaultMessage: 'Sorry, the phone number you entered is not a valid mobile number. 😐',
    },
  },
} satisfies Record<string, ActionErrorRecord>;

/** Runs one step of a sign-in; the screens show it as being submitted from start to end. */
const submit =
  <Result>(
    step: () => Promise<Result>,
    records: Record<number, ActionErrorRecord>,
  ): AppThunk<Promise<Result>> =>
  async dispatch => {
    const setIsSubmitting = (isSubmitting: boolean) => dispatch(AppStateAction.setTempVars({ isSubmitting }));

    setIsSubmitting(true);
    try {
      await signOutFinished();
      // The end of a sign-out has cleared it.
      setIsSubmitting(true);

      return await step();
    } catch (error) {
      throw withRecordForStatus(error, records);
    } finally {
      setIsSubmitting(false);
    }
  };

const newUserFlag = (signInFlow?: ESignInFlow) =>
  signInFlow === ESignInFlow.NEW_USER ? { isNewUser: true as const } : undefined;

/**
 * Whoever is still stored, be it the other parent of the same household, leaves
 * nothing behind for the one who signs in now.
 */
const receiveHousehold =
  (user: SelfUserResponse): AppThunk =>
  (dispatch, getState) => {
    batch(() => {
      const state = getState();
      if (select.selfUser.isValid(state)) {
        const branchParams = select.appState.branchParams(state);
        const isSubmitting = select.appState.isSubmitting(state);
        dispatch(GlobalAction.resetUserData());
        dispatch(AppStateAction.setTempVars({ branchParams, isSubmitting }));
      }
      dispatch(updateLocalUser(user));
    });
  };

/** Without a token it only tells the app that nobody is signed in. */
const setAccessToken =
  (token?: string | null): AppThunk<Promise<void>> =>
  async dispatch => {
    if (token) {
      BackendService.setAccessToken(token);
      KeychainService.setAccessToken(token).catch(reportQuietly(dispatch));
    }
    dispatch(AppStateAction.setTempVars({ hasAccessToken: !!token }));
  };

export const AuthAction = {
  setAccessToken,

  /** Has the backend send a code to the number. One that cannot be read is left for the backend to refuse. */
  verifyPhone:
    (
      phone: string,
      countryCode?: string | null,
      onSuccess?: (phone: string, isExistingUser: boolean) => void,
      signInFlow?: ESignInFlow,
    ): AppThunk<Promise<void>> =>
    async dispatch => {
      const number = TextUtil.formatPhoneE164(phone, { countryCode })?.number;
      const { isExistingUser } = await dispatch(
        submit(() => BackendService.verifyPhone({ phone: number ?? null, ...newUserFlag(signInFlow) }), {
          400: AuthActionError.MALFORMED_PHONE_NUMBER,
          403: AuthActionError.PHONE_NOT_APPROVED,
        }),
      );
      if (number) onSuccess?.(number, isExistingUser);
    },

  registerOrSignIn:
    (
      request: SignInRequest,
      onSuccess?: (user: SelfUserResponse) => void,
      signInFlow?: ESignInFlow,
    ): AppThunk<Promise<void>> =>
    dispatch =>
      dispatch(
        submit(
          async () => {
            const { accessToken, user } = await BackendService.registerOrSignIn({
              ...request,
              ...newUserFlag(signInFlow),
            });
            dispatch(receiveHousehold(user));
            // The token must never meet the former household's record, even if the app ends right here.
            await dispatch(flushState());
            await dispatch(setAccessToken(accessToken));
            onSuccess?.(user);
          },
          { 401: AuthActionError.INVALID_CODE },
        ),
      ),

  /** Tells the backend what the signed-in phone is. */
  setMetadata: (): AppThunk<Promise<void>> => async () => {
    const isEmulator = await deviceInfo.isEmulator();
    const { rawValue: pushPermission } = await PermissionService.getPushPermission();
    const { version: appVersion, build: appBuild } = appConfig.AppInfo;

    await BackendService.setMetadata({
      deviceType: isEmulator ? 'emulator' : deviceInfo.type,
      deviceModel: `${deviceInfo.model} (${deviceInfo.id})`,
      deviceVersion: deviceInfo.systemVersion,
      deviceOS: Platform.OS,
      appVersion,
      appBuild,
      pushPermission,
    });
  },

  maybeUpdateCodePushVersion: (): AppThunk<Promise<void>> => async dispatch => {
    const update = await dispatch(DeviceAction.fetchCodePushMetaData());
    if (update) {
      await BackendService.setMetadata({
        installedCodePushVersion: update.label,
        isCodePushPendingRestart: update.isPending,
      });
    }
  },

  sendVerificationEmail:
    (email: string): AppThunk<Promise<void>> =>
    () =>
      BackendService.sendVerificationEmail(email),

  verifyEmail:
    (code: string): AppThunk<Promise<void>> =>
    async () => {
      await BackendService.verifyEmail(code);
    },

  /** Makes the backend forget the current token. */
  deleteToken: (): AppThunk<Promise<void>> => () => BackendService.deleteToken(),

  /** Changes nothing on the device; a sign-out follows. */
  deleteAccount: (): AppThunk<Promise<void>> => () => BackendService.deleteUser(),

  signOut: (shouldDeleteToken = false): SignOutAction => ({
    type: AuthActionType.SIGN_OUT,
    shouldDeleteToken,
  }),
};
