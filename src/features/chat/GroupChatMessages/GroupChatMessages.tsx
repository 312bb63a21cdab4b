import { useNavigation } from '@react-navigation/native';

import { RouteConstants } from '../../../constants';
import { useDismissableNux } from '../../../hooks';
import { chatScreen, getCardComponent, useGuard, useRouteParams } from '../../../routing';
import { useAppDispatch, useAppSelector, useParameterizedSelector } from '../../../store';
import { reportQuietly, UserFlagsAction } from '../../../store/actions';
import { getChatMembers, getPhotosAndInitials, type ResolvedChat } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatItemType, ChatType } from '../../../types';
import { EventChatCard, type ChatCards } from '../cards';
import { GroupChatIcon } from '../ChatIcons';
import { ChatView } from '../ChatView';
import { ChatIntroBox, useIntro } from './ChatIntroBox';
import { GroupChatMessagesNUX } from './GroupChatMessagesNUX';

const { GROUP_CHAT_MESSAGES, GROUP_CHAT_SETTINGS } = RouteConstants.private;

const cards: ChatCards = {
  [ChatItemType.BOX]: ChatIntroBox,
  [ChatItemType.EVENT]: EventChatCard,
  [ChatItemType.CARE_ASK]: getCardComponent('CareAskChat'),
  [ChatItemType.CARE_OFFER]: getCardComponent('CareOfferChat'),
  [ChatItemType.SWAP]: getCardComponent('CareSwapChat'),
};

/** The community's name, or who is in the chat. */
const useSubtitle = (chat: ResolvedChat) => {
  const selfId = useAppSelector(select.selfUser.id);
  const stored = useParameterizedSelector(select.groupChats.normalizedById, chat.id);
  const community = useParameterizedSelector(select.selfUser.communityName, chat.directory);
  if (stored?.directory) return community;

  const others = chat.memberships.flatMap(({ user }) => (user && user.id !== selfId ? user.familyName : []));

  return [...others.sort(), 'You'].join(', ');
};

const useFirstUseHint = () => {
  const dispatch = useAppDispatch();
  const { shouldShowNux, dismissNux } = useDismissableNux(
    useAppSelector(select.userFlags.forDirectoryChatOnboarding),
  );

  const onDismiss = () => {
    dismissNux();
    dispatch(UserFlagsAction.updateUserFlags({ directoryChatOnboardingNumShown: 1 })).catch(
      reportQuietly(dispatch),
    );
  };

  return { isVisible: shouldShowNux, onDismiss };
};

const Chat = ({ chat }: { chat: ResolvedChat }) => {
  const navigation = useNavigation();
  const params = useRouteParams(GROUP_CHAT_MESSAGES);
  const items = useParameterizedSelector(select.message.chatItemsById, chat.id, true, true, true);
  const subtitle = useSubtitle(chat);
  const intro = useIntro(chat);
  const hint = useFirstUseHint();

  const openSettings = () => {
    requestAnimationFrame(() =>
      navigation.navigate(GROUP_CHAT_SETTINGS, { chatId: chat.id, directoryId: params.directoryId }),
    );
  };

  return (
    <>
      <ChatView
        usePagination
        useMarkRead
        screen={chatScreen[ChatType.DEFAULT](chat.id)}
        chatId={chat.id}
        chatItems={[...intro, ...items]}
        renderMap={cards}
        title={chat.topic}
        ownDirection
        subtitle={subtitle}
        photo={
          <GroupChatIcon
            groupChatId={chat.id}
            avatarGroupData={getPhotosAndInitials(getChatMembers(chat))}
            width={Theme.spacing(5.5)}
          />
        }
        showSubtitleAction
        showCloseButton
        onHeaderPressed={openSettings}
        autoFocusInput={params.autoFocusInput}
      />
      <GroupChatMessagesNUX {...hint} />
    </>
  );
};

/** A chat with several families. Leaves by itself when the chat is gone. */
export const GroupChatMessages = () => {
  const { chatId } = useRouteParams(GROUP_CHAT_MESSAGES);
  const chat = useParameterizedSelector(select.groupChats.byId, chatId);
  useGuard(chat);

  return chat ? <Chat chat={chat} /> : null;
};
