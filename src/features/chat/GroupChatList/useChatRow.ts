import { useMonitoredMemo } from '../../../hooks';
import { useAppSelector, useParameterizedSelector, useToday } from '../../../store';
import {
  getChatRowDateText,
  getDMChatRowTitle,
  getGroupChatPreview,
  getOtherUserForGCDM,
  getPhotosAndInitials,
  isChatUnread,
  type GroupChatPreview,
  type ResolvedChat,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import { ChatType, GroupChatMuteType } from '../../../types';
import { getChatRowPreview } from './chatRowPreview';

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
const useChatRowData = (chatId: number): ChatRowData | null => {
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

/** All that a row tells of its chat; absent when the chat, or what it was about, is gone. */
export const useChatRow = (chatId: number) => {
  const chat = useParameterizedSelector(select.groupChats.byId, chatId);
  const lastItem = useParameterizedSelector(select.message.lastMessageByGroupChatId, chatId);
  const selfId = useAppSelector(select.selfUser.id);
  const memberId = useAppSelector(select.selfUser.signedInMember)?.id;
  const community = useParameterizedSelector(select.selfUser.communityName, chat?.directory);
  const data = useChatRowData(chatId);
  const today = useToday();
  const preview = useMonitoredMemo(
    `RenderChatItem.PreviewText.${chatId}`,
    () => chat && data && getChatRowPreview(chat, data, lastItem, { id: selfId, memberId }),
    [chat, data, lastItem, selfId, memberId],
  );
  if (!chat || !data || !preview || data.isExpired) return null;
  const activeTs = chat.membership?.chatListSortKey || data.createdTs;

  return {
    chat,
    preview,
    title: data.title ?? '',
    avatars: data.avatars,
    community,
    dateText: activeTs && getChatRowDateText(activeTs, today),
    isUnread: isChatUnread(chat, selfId),
    isMuted: chat.membership?.muting !== GroupChatMuteType.NONE,
  };
};
