import { EToolType, RouteConstants } from '../../../constants';
import { isCareToolInPast, type ResolvedChat } from '../../../store/model';
import { ChatType, ChatTypeLabel, DefaultChatSubtype } from '../../../types';
import { TextUtil } from '../../../utils';
import { careFlow } from '../careFlow';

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

/** Where "Edit" leads; nowhere when the family may edit nothing. */
export const getEditRoute = (chat: ResolvedChat, selfId: number, directoryId?: number) => {
  if (mayChangeChat(chat, selfId)) {
    return { name: RouteConstants.private.GROUP_CHAT_EDIT_TOPIC, params: { chatId: chat.id, directoryId } };
  }

  const tool = getCareTool(chat);
  if (!tool || tool.creator?.id !== selfId || tool.fulfilledBy || isCareToolInPast(tool)) return undefined;

  return careFlow[tool.toolType](tool.parentGroupChat ?? undefined, tool.id);
};

const isCareChat = ({ type }: ResolvedChat) =>
  [ChatType.CARE_ASK, ChatType.CARE_OFFER, ChatType.CARE_SWAP].includes(type);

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
  if (chat.type === ChatType.EVENT) return autoArchive('event', countsAsArchived);
  if (chat.type === ChatType.FYI) return autoArchive('FYI', countsAsArchived);
  if (isCareChat(chat)) return autoArchive(ChatTypeLabel[chat.type], countsAsArchived);
  if (chat.defaultChatSubtype === DefaultChatSubtype.COMMUNITY) {
    return locked('This is the default community chat and cannot be archived');
  }

  return isReviewChannel(chat) ? hidden : open;
};

const tiedTo = (community: { name: string } | null | undefined) =>
  locked(`Tied to membership in ${community ? TextUtil.upperFirst(community.name) : 'its community'}`);

export const getExitRule = (chat: ResolvedChat, selfId: number): EntryRule => {
  if (chat.type === ChatType.EVENT) {
    return locked(
      getEvent(chat)?.user === selfId
        ? 'As the event host, you cannot exit this event'
        : 'Exit the event from event details instead',
    );
  }
  if (chat.type === ChatType.FYI) return tiedTo(getFyi(chat)?.directory);
  if (isCareChat(chat)) return locked('Tied to membership in this group chat');
  if (isReviewChannel(chat)) return hidden;
  if (chat.isExplicitEveryoneChat && chat.defaultChatSubtype !== DefaultChatSubtype.OPT_OUT_COMMUNITY_CHAT) {
    return tiedTo(chat.inferredDirectories[0]);
  }

  return chat.creator?.id === selfId ? locked('As the chat creator, you cannot exit this chat') : open;
};
