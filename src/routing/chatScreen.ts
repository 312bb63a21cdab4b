import { RouteConstants } from '../constants';
import { getOtherUserForGCDM, type ResolvedChat } from '../store/model';
import { ChatType } from '../types';
import type { PrivateRouteParams } from './privateRouteParams';

const {
  CARE_ASK_MESSAGES,
  CARE_OFFER_MESSAGES,
  CARE_SWAP_MESSAGES,
  DIRECT_MESSAGES,
  EVENT_MESSAGES,
  FYI_MESSAGING,
  GROUP_CHAT_MESSAGES,
} = RouteConstants.private;

/** A route with some of its params. */
type Place = {
  [Name in keyof PrivateRouteParams]: { name: Name; params: Partial<PrivateRouteParams[Name]> };
}[keyof PrivateRouteParams];

/** Takes the id by which the screen of each kind knows its chat: its own, the other family's or its tool's. */
export const chatScreen = {
  [ChatType.DEFAULT]: (chatId: number) => ({ name: GROUP_CHAT_MESSAGES, params: { chatId } }),
  [ChatType.GCDM]: (otherUser: number) => ({ name: DIRECT_MESSAGES, params: { otherUser } }),
  [ChatType.EVENT]: (eventId: number) => ({ name: EVENT_MESSAGES, params: { eventId } }),
  [ChatType.FYI]: (fyiId: number) => ({ name: FYI_MESSAGING, params: { fyiId } }),
  [ChatType.CARE_ASK]: (careAskId: number) => ({ name: CARE_ASK_MESSAGES, params: { careAskId } }),
  [ChatType.CARE_OFFER]: (offerId: number) => ({ name: CARE_OFFER_MESSAGES, params: { offerId } }),
  [ChatType.CARE_SWAP]: (swapId: number) => ({ name: CARE_SWAP_MESSAGES, params: { swapId } }),
} satisfies Record<ChatType, (id: number) => Place>;

/** A chat by the screen that shows it, with the parameter that tells it from the others. */
export type ChatScreen = ReturnType<(typeof chatScreen)[ChatType]>;

type Chat = Pick<ResolvedChat, 'id' | 'type' | 'parentTool' | 'memberships'>;

/** Nothing for a direct chat whose other family is gone, and for a tool's chat without its tool. */
export const screenOfChat = (chat: Chat, selfId: number): ChatScreen | undefined => {
  const ids: Partial<Record<ChatType, number | undefined>> = {
    [ChatType.DEFAULT]: chat.id,
    [ChatType.GCDM]: getOtherUserForGCDM(chat, selfId)?.id,
  };
  const id = chat.type in ids ? ids[chat.type] : chat.parentTool;

  return id ? chatScreen[chat.type](id) : undefined;
};

/** Tells the chat from all others. */
export const keyOfChat = ({ name, params }: ChatScreen): string => `${name} ${Object.values(params)[0]}`;
