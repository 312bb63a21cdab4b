import { EToolType, RouteConstants } from '../../constants';
import { isOnScreen, keyOfChat, leadToChat, readingBack, screenOfChat, type ChatScreen } from '../../routing';
import type { AppDispatch, RootState } from '../../store';
import type { ResolvedChat } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';
import { lead, type Sender } from '../inAppAlert';
import type { NotificationData } from '../NotificationData';

/** For an alert that is about what is said or done in a chat. */
export const newsOf = (screen: ChatScreen) => ({
  about: keyOfChat(screen),
  isOnScreen: () => isOnScreen(screen),
});

/** The list of all communities is long, so there a chat is not taken for seen. */
const isListed = ({ inferredDirectories }: ResolvedChat, state: RootState) => {
  const { id } = select.selfUser.selectedDirectory(state);

  return (
    isOnScreen({ name: RouteConstants.private.GROUP_CHAT_LIST }) &&
    inferredDirectories.some(directory => directory.id === id)
  );
};

/** The chat that a get-together or a care tool was posted in. */
const getParentChat = ({ parentToolObject: tool }: ResolvedChat) => {
  if (tool?.toolType === EToolType.EVENT) return tool.groupChat;

  return tool && 'slotOptions' in tool ? tool.parentGroupChat : undefined;
};

/** Opens a chat in which something has happened, or tells of it. */
export const leadToConversation = async (
  record: NotificationData,
  chat: ResolvedChat,
  dispatch: AppDispatch,
  getState: () => RootState,
  sender: Sender,
) => {
  const screen = screenOfChat(chat, select.selfUser.id(getState()));
  if (!screen) return;

  const news = newsOf(screen);
  const isUnseenPost = () => !!record.groupChatPostId && readingBack.isFirstNews(news.about, record);

  await lead(record, dispatch, () => dispatch(leadToChat(screen, getParentChat(chat))), {
    ...sender,
    ...news,
    isDirect: chat.type === ChatType.GCDM,
    isOnScreen: () => (news.isOnScreen() && !isUnseenPost()) || isListed(chat, getState()),
  });
};
