import { useParameterizedSelector, type RootState } from '../../../store';
import { select } from '../../../store/selectors';
import { ChatItemType, ChatType } from '../../../types';

/** How far the household's newest post was read; empty for every other post. */
export const getReadByLabel = (
  state: RootState,
  chatId: number | undefined,
  postId: number | string,
): string => {
  const chat = select.groupChats.normalizedById(state, chatId);
  const latest = select.message.lastMessageBySelfUser(state, chatId);
  if (!chat || latest?.id !== postId) return '';

  const readers = select.groupChatMemberships.readCountSinceTs(
    state,
    chat.id,
    latest.sentAt,
    select.selfUser.id(state),
  );
  const others = select.groupChatMemberships.membershipCountForGroupChatId(state, chat.id) - 1;
  const isPicture = latest.type === ChatItemType.PHOTO || latest.type === ChatItemType.VIDEO;
  const verb = isPicture ? 'Seen' : 'Read';

  if (readers === 0) return '';
  if (chat.type === ChatType.GCDM) return readers === others ? verb : '';

  return readers === others ? `${verb} by everyone` : `${verb} by ${readers}`;
};

export const useReadBy = (chatId: number | undefined, postId: number | string) => ({
  readByLabel: useParameterizedSelector(getReadByLabel, chatId, postId),
});
