import { allActiveChats, allDirectories, AppConstants, RouteConstants } from '../constants';
import type { AppDispatch } from '../store';
import { AppStateAction } from '../store/actions';

/** The navigation object of a tab or of a screen over the tabs. */
export type ScreenNavigation = {
  navigate(name: string, params?: object): void;
  push(name: string, params?: object): void;
};

/** What the user sees now. Callers that don't know leave it out; nothing then counts as open already. */
export type CurrentRoute = { name: string; params?: object };

const {
  CARE_ASK_MESSAGES,
  CARE_OFFER_MESSAGES,
  CARE_SWAP_MESSAGES,
  DIRECT_MESSAGE_CHAT_SETTINGS,
  DIRECT_MESSAGES,
  EVENT_MESSAGES,
  FRIEND_PROFILE,
  FYI_MESSAGING,
  GROUP_CHAT_EDIT_PARTICIPANTS,
  GROUP_CHAT_EDIT_TOPIC,
  GROUP_CHAT_LIST,
  GROUP_CHAT_MESSAGES,
  GROUP_CHAT_SETTINGS,
  OPEN_TO_SHEET,
  TABS,
} = RouteConstants.private;

/** Whether the user has just this chat, list or family before them. */
export const isShowing = (
  route: CurrentRoute | undefined,
  name: string,
  params: Record<string, unknown>,
): boolean =>
  route?.name === name &&
  Object.entries(params).every(
    ([key, value]) => (route.params as typeof params | undefined)?.[key] === value,
  );

/** Whatever the chat tab was narrowed to, the chat that opens must stand in the list beneath it. */
const showAllChats = (dispatch: AppDispatch) => {
  dispatch(AppStateAction.setSelectedDirectory(allDirectories, false));
  dispatch(AppStateAction.setTempVars({ chatTabSelectedFilter: allActiveChats }));
};

const navigateToGroupChatMessages = (
  dispatch: AppDispatch,
  navigation: ScreenNavigation,
  chatId: number,
  currentRoute?: CurrentRoute,
  defaultMessage?: string,
) => {
  showAllChats(dispatch);

  // Through the list, an open chat would be closed, and what is being typed in it lost.
  const isInTheChat = [
    GROUP_CHAT_MESSAGES,
    GROUP_CHAT_SETTINGS,
    GROUP_CHAT_EDIT_PARTICIPANTS,
    GROUP_CHAT_EDIT_TOPIC,
  ].some(name => isShowing(currentRoute, name, { chatId }));

  if (!isInTheChat) {
    navigation.navigate(GROUP_CHAT_LIST);
  }

  navigation.navigate(GROUP_CHAT_MESSAGES, { chatId, defaultMessage });
};

const navigateToDMChatMessages = (
  dispatch: AppDispatch,
  navigation: ScreenNavigation,
  otherUser: number,
  currentRoute?: CurrentRoute,
  defaultMessage?: string,
) => {
  showAllChats(dispatch);

  // From the chat's own settings this returns to the chat beneath, and takes the text along.
  const isInTheChat = [DIRECT_MESSAGES, DIRECT_MESSAGE_CHAT_SETTINGS].some(name =>
    isShowing(currentRoute, name, { otherUser }),
  );

  if (!isInTheChat) {
    navigation.navigate(GROUP_CHAT_LIST);
  }

  navigation.navigate(DIRECT_MESSAGES, { otherUser, defaultMessage });
};

/** Pushed, so that a second one can lie above the first; never twice the same in a row. */
const pushOnce = (
  navigation: ScreenNavigation,
  name: string,
  params: Record<string, unknown>,
  currentRoute: CurrentRoute | undefined,
  prepare?: () => void,
) => {
  if (isShowing(currentRoute, name, params)) {
    console.warn('skipped navigation for', name);
    return;
  }

  prepare?.();
  navigation.push(name, params);
};

const pushFriendProfile = (navigation: ScreenNavigation, userId: number, currentRoute?: CurrentRoute) =>
  pushOnce(navigation, FRIEND_PROFILE, { userId }, currentRoute);

const pushEventDetails = (
  dispatch: AppDispatch,
  navigation: ScreenNavigation,
  eventId: number,
  currentRoute?: CurrentRoute,
  groupChatId?: number,
) =>
  pushOnce(navigation, EVENT_MESSAGES, { eventId }, currentRoute, () => {
    if (groupChatId) {
      navigateToGroupChatMessages(dispatch, navigation, groupChatId, currentRoute);
    }
  });

/** Opens the chat of a care tool, over the group chat that the tool was posted in when that is known. */
const openCareChat =
  (name: string, idParam: string) =>
  (
    dispatch: AppDispatch,
    navigation: ScreenNavigation,
    id: number,
    currentRoute?: CurrentRoute,
    groupChatId?: number,
  ) => {
    const params = { [idParam]: id };

    if (isShowing(currentRoute, name, params)) {
      return;
    }

    if (groupChatId) {
      navigateToGroupChatMessages(dispatch, navigation, groupChatId, currentRoute);
    }

    navigation.navigate(name, params);
  };

const pushFyiMessaging = (
  _dispatch: AppDispatch,
  navigation: ScreenNavigation,
  fyiId: number,
  currentRoute?: CurrentRoute,
) => {
  if (!isShowing(currentRoute, FYI_MESSAGING, { fyiId })) {
    navigation.navigate(FYI_MESSAGING, { fyiId });
  }
};

/** The one way to a chat, a family or the chat of a tool, from rows, cards, alerts and links alike. */
export const navigation = {
  navigateToGroupChatMessages,
  navigateToDMChatMessages,
  pushFriendProfile,
  pushEventDetails,
  pushCareAskMessaging: openCareChat(CARE_ASK_MESSAGES, 'careAskId'),
  pushCareOfferMessaging: openCareChat(CARE_OFFER_MESSAGES, 'offerId'),
  pushCareSwapMessaging: openCareChat(CARE_SWAP_MESSAGES, 'swapId'),
  pushFyiMessaging,
};

/** Where the chat of a get-together was entered from; empty when that makes no difference. */
export const getFlowName = (routes: readonly { name: string }[]): string => {
  const [beneath, top] = routes.slice(-2);

  if (top?.name !== EVENT_MESSAGES) {
    return '';
  }

  switch (beneath?.name) {
    case OPEN_TO_SHEET:
      return AppConstants.flow.MESSAGING_CREATE;
    case TABS:
      return AppConstants.flow.MESSAGING_BROWSE;
    default:
      return '';
  }
};
