import { useNavigation } from '@react-navigation/native';
import { useStore } from 'react-redux';

import { RouteConstants } from '../../../constants';
import { chatScreen, useRouteParams } from '../../../routing';
import { useAppDispatch, useParameterizedSelector } from '../../../store';
import { canMessage, getPhotosAndInitials } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType } from '../../../types';
import { GroupChatIcon } from '../ChatIcons';
import { ChatView } from '../ChatView';
import { openDirectMessage } from './openDirectMessage';

export enum EScreenCloseButtonType {
  BACK = 'BACK',
  CLOSE = 'CLOSE',
}

const { DIRECT_MESSAGE_CHAT_SETTINGS, DIRECT_MESSAGES } = RouteConstants.private;

/** The chat with one other family. It exists only once somebody has written. */
export const DirectMessages = () => {
  const dispatch = useAppDispatch();
  const { subscribe } = useStore();
  const navigation = useNavigation();
  const { otherUser: otherUserId, autoFocusInput } = useRouteParams(DIRECT_MESSAGES);
  const otherUser = useParameterizedSelector(select.users.byId, otherUserId);
  const chat = useParameterizedSelector(select.groupChats.dmByOtherUserId, otherUserId);
  const items = useParameterizedSelector(select.message.chatItemsById, chat?.id, true, true, true);

  return (
    <ChatView
      usePagination
      useMarkRead
      screen={chatScreen[ChatType.GCDM](otherUserId)}
      chatId={chat?.id}
      chatItems={items}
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
      autoFocusInput={autoFocusInput}
      createGroupChatCB={() => dispatch(openDirectMessage(otherUserId, subscribe))}
      disabledInput={!otherUser || !canMessage(otherUser)}
      footerPlaceholder=""
    />
  );
};
