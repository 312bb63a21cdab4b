import { EToolType, RouteConstants } from '../../../constants';
import { isCareToolInPast, type ResolvedChat } from '../../../store/model';
import { ChatType, DefaultChatSubtype } from '../../../types';

const { CARE_ASK_SLOTS, CARE_ASK_STACK, CARE_OFFER_SLOTS, CARE_OFFER_STACK, CARE_SWAP_SLOTS, SWAP_STACK } =
  RouteConstants.private;

export type EntryRule = { showButton: boolean; disabled?: boolean; message?: string };

const hidden: EntryRule = { showButton: false };
const open: EntryRule = { showButton: true, disabled: false };
const locked = (message: string): EntryRule => ({ showButton: true, disabled: true, message });

export const isReviewChannel = ({ defaultChatSubtype }: ResolvedChat) =>
  defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI;

/** Absent for other chats, and while the store lacks the tool. */
export const getCareTool = ({ parentToolObject: tool }: ResolvedChat) =>
  tool && 'slotOptions' in tool ? tool : undefined;

export const getEvent = ({ parentToolObject: tool }: ResolvedChat) =>
  tool?.toolType === EToolType.EVENT ? tool : undefined;

export const getFyi = ({ parentToolObject: tool }: ResolvedChat) =>
  tool?.toolType === EToolType.FYI ? tool : undefined;

const titles: Partial<Record<ChatType, string>> = {
  [ChatType.DEFAULT]: 'Chat Settings',
  [ChatType.EVENT]: 'Chat Settings',
  [ChatType.FYI]: 'Chat Settings',
  [ChatType.CARE_ASK]: 'Care Ask Settings',
  [ChatType.CARE_OFFER]: 'Care Offer Settings',
  [ChatType.CARE_SWAP]: 'Care Swap Settings',
};

export const getSettingsTitle = (chat: ResolvedChat) =>
  chat.type === ChatType.DEFAULT && isReviewChannel(chat) ? 'Quillet Instructions' : titles[chat.type];

/** Topic and members of a group chat are its creator's to change. */
export const mayChangeChat = ({ type, isExplicitEveryoneChat, creator }: ResolvedChat, selfId: number) =>
  type === ChatType.DEFAULT && !isExplicitEveryoneChat && creator?.id === selfId;

const careEdits = {
  [EToolType.CARE_ASK]: (careAskId: number, groupChatId?: number) => ({
    name: CARE_ASK_STACK,
    params: { screen: CARE_ASK_SLOTS, params: { groupChatId, careAskId } },
  }),
  [EToolType.CARE_OFFER]: (careOfferId: number, groupChatId?: number) => ({
    name: CARE_OFFER_STACK,
    params: { screen: CARE_OFFER_SLOTS, params: { groupChatId, careOfferId } },
  }),
  [EToolType.CARE_SWAP]: (careSwapId: number, groupChatId?: number) => ({
    name: SWAP_STACK,
    params: { screen: CARE_SWAP_SLOTS, params: { groupChatId, careSwapId } },
  }),
};

/** Where "Edit" leads; nowhere when the family may edit nothing. */
export const getEditRoute = (chat: ResolvedChat, selfId: number, directoryId?: number) => {
  if (mayChangeChat(chat, selfId)) {
    return { name: RouteConstants.private.GROUP_CHAT_EDIT_TOPIC, params: { chatId: chat.id, directoryId } };
  }

  const tool = getCareTool(chat);
  if (!tool || tool.creator?.id !== selfId || tool.fulfilledBy || isCareToolInPast(tool)) return undefined;

  return careEdits[tool.toolType](tool.id, tool.parentGroupChat ?? undefined);
};

const careNames: Partial<Record<ChatType, string>> = {
  [ChatType.CARE_ASK]: 'care ask',
  [ChatType.CARE_OFFER]: 'care offer',
  [ChatType.CARE_SWAP]: 'care swap',
};

const autoArchive = (toolName: string, isArchived: boolean) => ({
  ...locked(
    isArchived
      ? `Auto-archived since ${toolName} is in the past`
      : `Will be auto-archived once ${toolName} is in the past`,
  ),
  isArchived,
});

export const getArchiveRule = (
  chat: ResolvedChat,
  countsAsArchived: boolean,
): EntryRule & { isArchived?: boolean } => {
  const careName = careNames[chat.type];

  if (chat.type === ChatType.EVENT) return autoArchive('event', countsAsArchived);
  if (chat.type === ChatType.FYI) return autoArchive('FYI', countsAsArchived);
  if (careName) return autoArchive(careName, isCareToolInPast(getCareTool(chat)));
  if (chat.defaultChatSubtype === DefaultChatSubtype.COMMUNITY) {
    return locked('This is the default community chat and cannot be archived');
  }

  return isReviewChannel(chat) ? hidden : open;
};

const tiedTo = (community: { name: string } | null | undefined) => {
  const name = community && community.name.charAt(0).toUpperCase() + community.name.slice(1);

  return locked(`Tied to membership in ${name ?? 'its community'}`);
};

export const getExitRule = (chat: ResolvedChat, selfId: number): EntryRule => {
  if (chat.type === ChatType.EVENT) {
    return locked(
      getEvent(chat)?.user === selfId
        ? 'As the event host, you cannot exit this event'
        : 'Exit the event from event details instead',
    );
  }
  if (chat.type === ChatType.FYI) return tiedTo(getFyi(chat)?.directory);
  if (careNames[chat.type]) return locked('Tied to membership in this group chat');
  if (isReviewChannel(chat)) return hidden;
  if (chat.isExplicitEveryoneChat && chat.defaultChatSubtype !== DefaultChatSubtype.OPT_OUT_COMMUNITY_CHAT) {
    return tiedTo(chat.inferredDirectories[0]);
  }

  return chat.creator?.id === selfId ? locked('As the chat creator, you cannot exit this chat') : open;
};
