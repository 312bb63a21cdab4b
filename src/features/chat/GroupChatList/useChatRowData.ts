import { useMonitoredMemo } from '../../../hooks';
import { useAppSelector, useParameterizedSelector } from '../../../store';
import {
  getDMChatRowTitle,
  getGroupChatPreview,
  getOtherUserForGCDM,
  getPhotosAndInitials,
  type GroupChatPreview,
  type ResolvedChat,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';

type ChatRowData = Omit<GroupChatPreview, 'directoryName'>;

const getDirectMessageData = (chat: ResolvedChat, selfId: number): ChatRowData => {
  const other = getOtherUserForGCDM(chat, selfId);

  return {
    avatars: getPhotosAndInitials(other ? [other] : []),
    title: getDMChatRowTitle(chat, { id: selfId }),
    createdTs: chat.membership?.joinedTs,
    isInstigator: chat.creator?.id === selfId,
    isEntireGroupChat: false,
    isExpired: false,
  };
};

/** How a chat presents itself in the list; absent when the chat is gone. */
export const useChatRowData = (chatId: number): ChatRowData | null => {
  const chat = useParameterizedSelector(select.groupChats.byId, chatId);
  const selfId = useAppSelector(select.selfUser.id);

  return useMonitoredMemo(
    `RenderChatListItem.ItemData.${chatId}`,
    () => {
      if (!chat) return null;
      return chat.type === ChatType.GCDM
        ? getDirectMessageData(chat, selfId)
        : getGroupChatPreview(chat, selfId);
    },
    [chat, selfId],
  );
};
