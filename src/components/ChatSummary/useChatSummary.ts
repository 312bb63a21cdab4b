import { useAppSelector, useParameterizedSelector } from '../../store';
import { select } from '../../store/selectors';
import { TextUtil } from '../../utils';
import type { LastPost } from './LastPostLine';

/** As much of a family's name as a card has room for. */
export const CARD_NAME_LENGTH = 15;

/** Who wrote last in a chat; nobody while none of its posts is on the device. */
export const useLastPost = (chatId: number | null | undefined, nameLength?: number): LastPost | undefined => {
  const selfId = useAppSelector(select.selfUser.id);
  const item = useParameterizedSelector(select.message.lastMessageByGroupChatId, chatId);
  if (!item) return undefined;
  const { sender, sentAt } = item;

  return { name: sender?.id === selfId ? 'You' : TextUtil.clip(sender?.familyName, nameLength), sentAt };
};

export const usePostCount = (chatId: number | null | undefined): number =>
  useAppSelector(state => select.groupChats.normalizedById(state, chatId)?.postCount ?? 0);
