import type { ChatItem, ResolvedChat } from '../../../store/model';
import { ChatItemType, ChatType, DefaultChatSubtype } from '../../../types';

const introIds: Partial<Record<DefaultChatSubtype, string>> = {
  [DefaultChatSubtype.COMMUNITY]: 'post.group_chat.community.intro',
  [DefaultChatSubtype.ANNOUNCEMENTS]: 'post.group_chat.announcements.intro',
  [DefaultChatSubtype.BUY_NOTHING]: 'post.group_chat.buy_nothing.intro',
};

/** The catalogue entry that introduces the chat; only three of a community's own chats have one. */
export const getIntroId = ({ type, defaultChatSubtype }: ResolvedChat): string | undefined =>
  type === ChatType.DEFAULT && defaultChatSubtype ? introIds[defaultChatSubtype] : undefined;

export const getIntroItem = ({ id, createdTs }: ResolvedChat, intro: string): ChatItem => {
  const key = `default-gc-into-${id}`;

  return { id: key, key, type: ChatItemType.BOX, chatId: id, sentAt: createdTs ?? '', extraData: { intro } };
};
