export { createAppNativeStack } from './createAppNativeStack';
export { chatScreen, type ChatScreen, keyOfChat, screenOfChat } from './chatScreen';
export { getScreenComponent } from './getScreenComponent';
export { useAvailabilityGuard, useFYIGuard, useGuard } from './guards';
export {
  EventDetailsSheetManager,
  EventParticipantsSheetManager,
  type EventSheetPayload,
  FYIDetailsSheetManager,
  type FyiSheetPayload,
  HalfSheetsManager,
} from './HalfSheetsManager';
export { invitationQuestion } from './invitationQuestion';
export { latestTap } from './latestTap';
export { LinkingService } from './LinkingService';
export { type CardLoaders, connectCards, getCardComponent } from './namedCards';
export { getFlowName, isOnScreen, leadToChat, leadToFamily, openChat, pushFriendProfile } from './navigation';
export { navigationRef } from './navigationRef';
export { openAddress, openLink, openMailClientPicker } from './openLink';
export type * from './privateRouteParams';
export { readingBack } from './readingBack';
export { returnToScreen } from './returnToScreen';
export { getCurrentRoute, goBack, navigate, resetRoot, type ResetState } from './rootNavigation';
export type * from './routeParams';
export { SheetRegistry } from './SheetRegistry';
export { canExit, DEFAULT_STACK_NAVIGATOR_OPTIONS } from './stackOptions';
export { StackUtil } from './StackUtil';
export { TAB_BAR_HEIGHT, useTabBarHeight } from './tabBar';
export { useBackButtonHandler } from './useBackButtonHandler';
export { useCancelOnBack, useCloseOnBack } from './useCloseOnBack';
export { useCloseFlow, useCloseScreens } from './useCloseScreens';
export { useCurrentRoute } from './useCurrentRoute';
export { type SheetOpening, useDetailSheet } from './useDetailSheet';
export { useIsInFront } from './useIsInFront';
export { useInputAutoFocus } from './useInputAutoFocus';
export { useKeyboardSoftInput } from './useKeyboardSoftInput';
export { useNavigationPersistence } from './useNavigationPersistence';
export { useRouteParams } from './useRouteParams';
export { useStackNavigator } from './useStackNavigator';
