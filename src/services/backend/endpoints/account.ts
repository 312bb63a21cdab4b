import type { SelfUserResponse, User, UserFlags } from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

/** What the backend keeps beside an access token; sent one form at a time. */
export type TokenMetadata =
  | {
      /** "emulator" on one, else such as "phone". */
      deviceType: string;
      deviceModel: string;
      deviceVersion: string;
      deviceOS: string;
      appVersion: string;
      appBuild: number;
      pushPermission: string;
    }
  | { installedCodePushVersion?: string; isCodePushPendingRestart?: boolean }
  | { fcmToken: string }
  /** `userSetDirectory` is the same id when the person chose it. */
  | { activeDirectory: number; userSetDirectory?: number };

type VerifyPhoneRequest = {
  /** E.164; null when the number cannot be read as one, which the backend then refuses. */
  phone: string | null | undefined;
  /** Present only in the new-user flow. */
  isNewUser?: true;
};

export type SignInRequest = VerifyPhoneRequest & { verificationCode: string; timezone: string };

/** The changed fields of the household, with the stored name of a newly uploaded picture. */
export type UserChanges = Partial<User> & { profilePhotoFilename?: string };

export const account = {
  verifyPhone: (request: VerifyPhoneRequest) =>
    api.post<{ isExistingUser: boolean }>(ApiPaths.AUTH_USER_PHONE_VERIFY, request),

  registerOrSignIn: (request: SignInRequest) =>
    api.post<{ accessToken: string; user: SelfUserResponse }>(ApiPaths.AUTH_USER_REGISTER, request),

  setMetadata: (metadata: TokenMetadata) => api.post(ApiPaths.AUTH_USER_METADATA, metadata),

  /** Makes the backend forget the token that the request itself carries. */
  deleteToken: () => api.delete(ApiPaths.AUTH_DELETE_TOKEN),

  /** Its sign-ins go with the account. */
  deleteUser: () => api.remove(ApiPaths.AUTH_USER_INFO, { goneAs: [401, 403] }),

  sendVerificationEmail: (email: string) => api.post(ApiPaths.AUTH_USER_SEND_VERIFICATION_MAIL, { email }),

  verifyEmail: (code: string) => api.post<unknown>(ApiPaths.AUTH_USER_EMAIL_VERIFY, { code }),

  sendOtp: () => api.post<unknown>(ApiPaths.AUTH_USER_SEND_VERIFICATION_MAIL),

  getMyUserInfo: (includeCallHistory = false) =>
    api.get<SelfUserResponse>(ApiPaths.AUTH_USER_INFO, { include_call_history: includeCallHistory }),

  updateUser: (changes: UserChanges) => api.patch<SelfUserResponse>(ApiPaths.AUTH_USER_INFO, changes),

  /** The member leaves the household for an account of their own; nothing is answered when they have left it already. */
  separate_households: (memberId: number) =>
    api.remove<SelfUserResponse>(ApiPaths.AUTH_USER_SEPARATE_HOUSEHOLDS, {
      method: 'post',
      data: { memberId },
    }),

  fetchUserFlag: (userId: number) => api.get<UserFlags>(route(ApiPaths.AUTH_USER_FLAG, { userId })),

  updateUserFlag: (userId: number, flags: Partial<UserFlags>) =>
    api.patch<UserFlags>(route(ApiPaths.AUTH_USER_FLAG, { userId }), flags),

  requestNewDirectory: (userId: number) =>
    api.post<UserFlags>(route(ApiPaths.REQUEST_NEW_DIRECTORY, { userId })),

  addApprovedPhone: (request: object) => api.post<unknown>(ApiPaths.ADD_APPROVED_PHONE, request),

  multiAddApprovedPhone: (request: object) => api.post<unknown>(ApiPaths.MULTI_ADD_APPROVED_PHONE, request),
};
