import { FeedFilter } from '../../constants';
import { defaultCountryCode } from '../../platform/carrier';
import type { PostTranslation } from '../../types';
import { viewKeyOf } from '../model';
import type { ChatViewData, PermVars, TempVars } from '../slices';
import type { RootState } from '../types';

const perm =
  <Key extends keyof PermVars>(key: Key) =>
  (state: RootState) =>
    state.appState[key];

const temp =
  <Key extends keyof TempVars>(key: Key) =>
  (state: RootState) =>
    state.tempAppState[key];

const noTranslations: Readonly<Record<number, PostTranslation>> = {};
const noRequests: readonly string[] = [];
const noNotifications: NonNullable<PermVars['followedNotificationIds']> = [];

export const appState = {
  // Kept on the device
  isUserDataLoaded: perm('isUserDataLoaded'),
  shouldResetStateOnLaunch: perm('shouldResetStateOnLaunch'),
  countryCode: perm('countryCode'),
  /** Whose numbers need no calling code. */
  homeCountry: (state: RootState) => state.appState.countryCode || defaultCountryCode,
  allPostTranslations: perm('postTranslations'),
  postTranslationsForChat: (state: RootState, chatId: number) =>
    state.appState.postTranslations?.[chatId] ?? noTranslations,
  tabsSelectedDirectory: perm('tabsSelectedDirectory'),
  permDismissedPromos: perm('permanentlyDismissedPromos'),
  hasClearedImageCacheBefore: perm('hasClearedImageCacheBefore'),
  pillInstructionalTextNumShown: (state: RootState) => state.appState.pillInstructionalTextNumShown ?? 0,
  isBranchFirstSession: perm('isBranchFirstSession'),
  appOpenTsForUserGuidePromo: perm('appOpenTsForUserGuidePromo'),
  lastReviewPromptTs: perm('lastReviewPromptTs'),
  hasAskedForAndroidNotificationPermission: perm('hasAskedForAndroidNotificationPermission'),
  followedNotificationIds: (state: RootState) => state.appState.followedNotificationIds ?? noNotifications,
  restartedAt: (state: RootState) => state.appState.restartedAt ?? 0,
  latestAndroidAppVersion: perm('latestAndroidAppVersion'),
  latestAndroidAppBuild: perm('latestAndroidAppBuild'),
  latestTestFlightBuildNumber: perm('latestTestFlightBuildNumber'),
  latestTestFlightVersionNumber: perm('latestTestFlightVersionNumber'),
  enableEmailVerification: perm('enableEmailVerification'),
  adminPostPindleUserId: perm('adminPostPindleUserId'),
  quilletUserId: perm('quilletUserId'),
  smartCalendarVideoUrl: perm('smartCalendarVideoUrl'),
  foregroundingRefreshIntervalSeconds: perm('foregroundingRefreshIntervalSeconds'),

  // Until the app quits
  hasAccessToken: temp('hasAccessToken'),
  isSubmitting: temp('isSubmitting'),
  branchParams: temp('branchParams'),
  isBranchIOInitialized: temp('isBranchIOInitialized'),
  allChatData: temp('chatView'),
  /** By the chat's id or by its full key. */
  chatViewData: (state: RootState, key: string | number = ''): ChatViewData | undefined =>
    state.tempAppState.chatView[viewKeyOf(key)] ?? state.tempAppState.chatView[key],
  pendingRequests: (state: RootState) => state.tempAppState.pendingRequests ?? noRequests,
  isAppOpenedViaNotification: temp('isAppOpenedViaNotification'),
  hasTakenAnyTabSnapshot: temp('hasTakenAnyTabSnapshot'),
  chatTabSelectedFilter: temp('chatTabSelectedFilter'),
  feedTabSelectedFilter: (state: RootState) =>
    state.tempAppState.feedTabSelectedFilter ?? FeedFilter.UPCOMING_ACTIVITY,
  isAnyTabPillOpenedInThisSession: temp('isAnyTabPillOpenedInThisSession'),
  directoryTabPromo: temp('directoryTabPromo'),
  feedTabPromo: temp('feedTabPromo'),
  isDirectoryTabPromoDismissed: temp('isDirectoryTabPromoDismissed'),
  isFeedTabPromoDismissed: temp('isFeedTabPromoDismissed'),
  lastTimeDirectoryWasNavigatedTo: temp('lastTimeDirectoryWasNavigatedTo'),
  lastTimeForegroundingRefreshHappened: temp('lastTimeForegroundingRefreshHappened'),
  fullRefreshVersion: temp('fullRefreshVersion'),
  emailRoadblockBannerSnoozedTs: temp('emailRoadblockBannerSnoozedTs'),
  bannerDismissed: temp('bannerDismissed'),
  hasHitErrorBoundary: temp('hasHitErrorBoundary'),
  showApiHistoryDebugger: temp('showApiHistoryDebugger'),
};
