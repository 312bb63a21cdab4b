import { CommonActions, StackActions, type NavigationState } from '@react-navigation/native';

import { allActiveChats, allArchivedChats, allDirectories, AppConstants, RouteConstants } from '../constants';
import type { AppThunk } from '../store';
import { AppStateAction } from '../store/actions';
import { select, selectChatTabCommunity, selectListedChatIds } from '../store/selectors';
import { ChatType } from '../types';
import { chatScreen, keyOfChat, type ChatScreen } from './chatScreen';
import { findStack } from './findStack';
import { navigationRef } from './navigationRef';
import type { PrivateRouteParams } from './privateRouteParams';
import { readingBack } from './readingBack';
import type { RouteParams } from './routeParams';

const {
  DIRECT_MESSAGE_CHAT_SETTINGS,
  DIRECT_MESSAGES,
  DIRECTORY,
  EVENT_MESSAGES,
  FRIEND_PROFILE,
  GROUP_CHAT_EDIT_PARTICIPANTS,
  GROUP_CHAT_EDIT_TOPIC,
  GROUP_CHAT_LIST,
  GROUP_CHAT_MESSAGES,
  GROUP_CHAT_SETTINGS,
  OPEN_TO_SHEET,
  TABS,
} = RouteConstants.private;

/** A screen by its name and by those of its params that tell it from others of that name. */
type Place = { name: keyof RouteParams; params?: object };

const isAt = (route: { name?: string; params?: object } | undefined, { name, params = {} }: Place) => {
  const held = (route?.params ?? {}) as Record<string, unknown>;

  return route?.name === name && Object.entries(params).every(([key, value]) => held[key] === value);
};

/** Whether the parent has just this before them. */
export const isOnScreen = (place: Place): boolean =>
  navigationRef.isReady() && isAt(navigationRef.getCurrentRoute(), place);

/** The tabs, and the screens that lie over them. */
const getScreens = () => findStack(({ name }) => name === TABS);

const isOverTabs = () => (getScreens()?.routes.length ?? 0) > 1;

/** They open from a chat, and leave with it. */
const chatSettings: readonly string[] = [
  GROUP_CHAT_SETTINGS,
  GROUP_CHAT_EDIT_PARTICIPANTS,
  GROUP_CHAT_EDIT_TOPIC,
  DIRECT_MESSAGE_CHAT_SETTINGS,
];

/**
 * Opens a chat on top of what is open, so that the way back leads to where the parent was. Chats link to each
 * other, so an older screen of the same chat leaves the stack; what was begun there shows on the new one. Either way
 * the newest post shows.
 */
export const openChat = <Screen extends ChatScreen>(
  screen: Screen,
  more?: Omit<PrivateRouteParams[Screen['name']], keyof Screen['params']>,
) => {
  const stack = getScreens();
  if (!stack) return;

  const { name, params } = screen;
  const { routes } = stack;
  const place = routes.findIndex(route => isAt(route, { name, params }));
  const isOfChat = (index: number) =>
    place >= 0 &&
    index >= place &&
    routes.slice(place + 1, index + 1).every(route => chatSettings.includes(route.name));
  const others = routes.filter((_, index) => !isOfChat(index));
  const open = others.length === place ? routes[place] : { name, params };
  const opened = more ? { ...open, params: { ...open?.params, ...more } } : open;

  navigationRef.dispatch({
    ...CommonActions.reset({
      ...stack,
      index: others.length,
      routes: [...others, opened],
    } as NavigationState),
    target: stack.key,
  });
  // In a browser nothing scrolls that lies beneath another screen.
  requestAnimationFrame(() => readingBack.end(keyOfChat(screen)));
};

/** Whatever the chat tab was narrowed to, the chat that opens must stand in the list beneath it. */
const showChatList =
  (chatId: number | undefined): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { id: communityId } = selectChatTabCommunity(state);
    const isListed = [allActiveChats, allArchivedChats].some(filter =>
      selectListedChatIds(state, communityId, filter.id).some(id => id === chatId),
    );

    if (!isListed) dispatch(AppStateAction.setSelectedDirectory(allDirectories, false));
    dispatch(AppStateAction.setTempVars({ chatTabSelectedFilter: allActiveChats }));
    navigationRef.navigate(GROUP_CHAT_LIST);
  };

/**
 * Opens the chat that an event or a link is about. Over the tabs, the list lies beneath it, and beneath the chat of
 * a tool also the chat that the tool was posted in.
 */
export const leadToChat =
  (screen: ChatScreen, parentChat?: number | null): AppThunk =>
  (dispatch, getState) => {
    if (!isOverTabs()) {
      if (parentChat) dispatch(leadToChat(chatScreen[ChatType.DEFAULT](parentChat)));
      else if (screen.name === GROUP_CHAT_MESSAGES) dispatch(showChatList(screen.params.chatId));
      else if (screen.name === DIRECT_MESSAGES)
        dispatch(showChatList(select.groupChats.dmByOtherUserId(getState(), screen.params.otherUser)?.id));
    }

    openChat(screen);
  };

/** Opens a family on top of what is open. */
export const pushFriendProfile = (userId: number) => {
  const params: PrivateRouteParams[typeof FRIEND_PROFILE] = { userId };

  if (isOnScreen({ name: FRIEND_PROFILE, params })) console.warn('skipped navigation for', FRIEND_PROFILE);
  else navigationRef.dispatch(StackActions.push(FRIEND_PROFILE, params));
};

/** Opens the family that an event or a link is about. */
export const leadToFamily = (userId: number) => {
  if (!isOverTabs()) navigationRef.navigate(DIRECTORY);
  pushFriendProfile(userId);
};

/** Where the chat of a get-together was entered from; empty when that makes no difference. */
export const getFlowName = (routes: readonly { name: string }[]): string => {
  const [beneath, top] = routes.slice(-2);

  if (top?.name !== EVENT_MESSAGES) return '';

  switch (beneath?.name) {
    case OPEN_TO_SHEET:
      return AppConstants.flow.MESSAGING_CREATE;
    case TABS:
      return AppConstants.flow.MESSAGING_BROWSE;
    default:
      return '';
  }
};
