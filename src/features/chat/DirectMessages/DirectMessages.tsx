import { useNavigation } from '@react-navigation/native';

import { RouteConstants } from '../../../constants';
import { useRouteParams, type ScreenNavigation } from '../../../routing';
import { useAppDispatch, useParameterizedSelector } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { getPhotosAndInitials } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { GroupChatIcon } from '../ChatIcons';
import { ChatView } from '../ChatView';
import { useUnsentMessage } from '../unsentMessage';
import { useDeliveredMessage } from '../useDeliveredMessage';
import { openDirectMessage } from './openDirectMessage';
import { useFirstMessages } from './useFirstMessages';

export enum EScreenCloseButtonType {
  BACK = 'BACK',
  CLOSE = 'CLOSE',
}

const { DIRECT_MESSAGE_CHAT_SETTINGS, DIRECT_MESSAGES } = RouteConstants.private;

const Conversation = ({ otherUserId }: { otherUserId: number }) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenNavigation>();
  const params = useRouteParams(DIRECT_MESSAGES);
  const otherUser = useParameterizedSelector(select.users.byId, otherUserId);
  const chat = useParameterizedSelector(select.groupChats.dmByOtherUserId, otherUserId);
  const items = useParameterizedSelector(select.message.chatItemsById, chat?.id, true, true, true);
  const { sendFirst, waitingItems } = useFirstMessages(otherUserId);
  const reportUnsent = useUnsentMessage({ name: DIRECT_MESSAGES, params: { otherUser: otherUserId } });

  const send = ({ message }: { message: string }) => {
    const sending = chat ? dispatch(GroupChatAction.sendPost(chat.id, message)) : sendFirst(message);

    return sending.catch((error: unknown) => reportUnsent(error, message));
  };

  return (
    <ChatView
      usePagination
      useMarkRead
      chatId={chat?.id}
      instanceKey={`GC-${chat?.id}`}
      chatItems={waitingItems.length > 0 ? [...items, ...waitingItems] : items}
      title={otherUser?.familyName}
      photo={
        <GroupChatIcon
          groupChatId={chat?.id}
          avatarGroupData={getPhotosAndInitials(otherUser ? [otherUser] : [])}
          width={Theme.spacing(5.5)}
        />
      }
      showCloseButton
      onHeaderPressed={() => navigation.navigate(DIRECT_MESSAGE_CHAT_SETTINGS, { otherUser: otherUserId })}
      onHeaderPressedDisabled={!chat}
      autoFocusInput={params.autoFocusInput}
      defaultMessage={useDeliveredMessage(params)}
      onMessageSubmitted={send}
      createGroupChatCB={() => dispatch(openDirectMessage(otherUserId))}
      disabledInput={!otherUser || otherUser.isBlocked}
      footerPlaceholder=""
    />
  );
};

/** The chat with one other family. It exists only once somebody has written. */
export const DirectMessages = () => {
  const { otherUser } = useRouteParams(DIRECT_MESSAGES);

  return <Conversation key={otherUser} otherUserId={otherUser} />;
};
