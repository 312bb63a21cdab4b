import { RouteConstants } from '../../constants';
import {
  isShowing,
  keepForms,
  navigation as openers,
  type CurrentRoute,
  type ScreenNavigation,
} from '../../routing';
import type { AppDispatch, RootState } from '../../store';
import { getOtherUserForGCDM, type ResolvedChat } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';

const {
  CARE_ASK_MESSAGES,
  CARE_OFFER_MESSAGES,
  CARE_SWAP_MESSAGES,
  EVENT_MESSAGES,
  GROUP_CHAT_LIST,
  GROUP_CHAT_MESSAGES,
} = RouteConstants.private;

export const isGroupChatOnScreen = (
  { id, inferredDirectories }: ResolvedChat,
  route: CurrentRoute | undefined,
) =>
  isShowing(route, GROUP_CHAT_MESSAGES, { chatId: id }) ||
  inferredDirectories.some(directory => isShowing(route, GROUP_CHAT_LIST, { directoryId: directory.id }));

export const isConversationOnScreen = (chat: ResolvedChat, route: CurrentRoute | undefined): boolean => {
  const { type, parentTool } = chat;

  switch (type) {
    case ChatType.DEFAULT:
      return isGroupChatOnScreen(chat, route);
    case ChatType.EVENT:
      return isShowing(route, EVENT_MESSAGES, { eventId: parentTool });
    case ChatType.CARE_OFFER:
      return isShowing(route, CARE_OFFER_MESSAGES, { offerId: parentTool });
    case ChatType.CARE_ASK:
      return isShowing(route, CARE_ASK_MESSAGES, { careAskId: parentTool });
    case ChatType.CARE_SWAP:
      return isShowing(route, CARE_SWAP_MESSAGES, { swapId: parentTool });
    case ChatType.GCDM:
    case ChatType.FYI:
      return false;
  }
};

/** The conversation of a tool opens over the group chat that the tool was posted in. */
export const openConversation = (
  chat: ResolvedChat,
  dispatch: AppDispatch,
  state: RootState,
  screens: ScreenNavigation,
  route: CurrentRoute | undefined,
) => {
  const navigation = keepForms(screens);
  const toolId = chat.parentTool ?? 0;

  switch (chat.type) {
    case ChatType.DEFAULT:
      return openers.navigateToGroupChatMessages(dispatch, navigation, chat.id, route);
    case ChatType.GCDM: {
      const other = getOtherUserForGCDM(chat, select.selfUser.id(state));
      return other && openers.navigateToDMChatMessages(dispatch, navigation, other.id, route);
    }
    case ChatType.EVENT: {
      const parentChat = select.availabilities.byId(state, toolId)?.groupChat ?? undefined;
      return openers.pushEventDetails(dispatch, navigation, toolId, route, parentChat);
    }
    case ChatType.CARE_OFFER: {
      const parentChat = select.careOffers.byId(state, toolId)?.parentGroupChat ?? undefined;
      return openers.pushCareOfferMessaging(dispatch, navigation, toolId, route, parentChat);
    }
    case ChatType.CARE_ASK: {
      const parentChat = select.careAsks.byId(state, toolId)?.parentGroupChat ?? undefined;
      return openers.pushCareAskMessaging(dispatch, navigation, toolId, route, parentChat);
    }
    case ChatType.CARE_SWAP: {
      const parentChat = select.careSwaps.byId(state, toolId)?.parentGroupChat ?? undefined;
      return openers.pushCareSwapMessaging(dispatch, navigation, toolId, route, parentChat);
    }
    case ChatType.FYI:
      return openers.pushFyiMessaging(dispatch, navigation, toolId, route);
  }
};
