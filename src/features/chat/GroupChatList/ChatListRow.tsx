import { useNavigation } from '@react-navigation/native';
import { memo, useId, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BaseButton,
  ContextMenuItem,
  SwipeableRow,
  useOpenOverlay,
  type SwipeableRowHandle,
} from '../../../components';
import { getErrorRecord, handleError } from '../../../errors';
import { navigation as openScreen, type ScreenNavigation } from '../../../routing';
import { useAppDispatch, useAppSelector } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { getOtherUserForGCDM, type ResolvedChat } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType, DefaultChatSubtype, GroupChatMuteType, type KnownUser } from '../../../types';
import { describedBy, TextUtil } from '../../../utils';
import { MuteOverlay, useMuteAction } from '../Mute';
import { ChatRow } from './ChatRow';
import { ContextMenuChatRow } from './ContextMenuChatRow';
import { RowAction } from './RowAction';
import { useChatRow } from './useChatRow';

const { burntOrange, darkBrown } = Theme.palette.color;

type Props = {
  chatId: number;
  onDmChatPress: (otherUser: KnownUser | undefined) => void;
  onGroupChatPress: (chatId: number) => void;
};

/** Every family needs its community's own chats, and a tool's chat ends with the tool. */
const isArchivable = ({ type, defaultChatSubtype }: ResolvedChat) =>
  type === ChatType.DEFAULT &&
  defaultChatSubtype !== DefaultChatSubtype.COMMUNITY &&
  defaultChatSubtype !== DefaultChatSubtype.NEWSLETTER_FYI;

const toolChatOpeners = {
  [ChatType.EVENT]: openScreen.pushEventDetails,
  [ChatType.CARE_ASK]: openScreen.pushCareAskMessaging,
  [ChatType.CARE_OFFER]: openScreen.pushCareOfferMessaging,
  [ChatType.CARE_SWAP]: openScreen.pushCareSwapMessaging,
  [ChatType.FYI]: openScreen.pushFyiMessaging,
};

const useOpenChat = ({ onDmChatPress, onGroupChatPress }: Props) => {
  const dispatch = useAppDispatch();
  const navigation = useNavigation<ScreenNavigation>();
  const selfId = useAppSelector(select.selfUser.id);

  return (chat: ResolvedChat) => {
    const { id, type, parentTool } = chat;

    if (type === ChatType.GCDM) onDmChatPress(getOtherUserForGCDM(chat, selfId));
    else if (type === ChatType.DEFAULT) onGroupChatPress(id);
    else if (parentTool) toolChatOpeners[type](dispatch, navigation, parentTool);
  };
};

/** A chat in the list: a press opens it, a swipe or a long press offers what else can be done. */
export const ChatListRow = memo(function ChatListRow(props: Props) {
  const { chatId } = props;
  const dispatch = useAppDispatch();
  const row = useChatRow(chatId);
  const openChat = useOpenChat(props);
  const swipe = useRef<SwipeableRowHandle>(null);
  const openOverlay = useOpenOverlay();
  const { onAction, isMuted, isSubmitting } = useMuteAction(chatId);
  const bodyId = useId();
  if (!row) return null;

  const { chat, title, preview, isUnread } = row;
  const isArchived = !!chat.membership?.archived;
  const muteLabel = isMuted ? 'Unmute' : 'Mute';
  const archiveLabel = isArchived ? 'Unarchive' : 'Archive';

  const pressMute = () => {
    swipe.current?.close();
    if (isMuted) return onAction(GroupChatMuteType.NONE);
    return openOverlay(MuteOverlay, { onAction });
  };

  const pressArchive = () => {
    swipe.current?.close();
    return dispatch(GroupChatAction.setArchiveFlag(chatId, !isArchived)).catch((error: unknown) =>
      dispatch(handleError(error, getErrorRecord(error)?.message)),
    );
  };

  const muteAction = (isFullSwipeShown: boolean) => (
    <RowAction
      key="mute"
      icon={isMuted ? 'UnMuteSettings' : 'MutedSettings'}
      label={!isMuted && isFullSwipeShown ? 'Mute (8 hrs)' : muteLabel}
      color={burntOrange}
      disabled={isSubmitting}
      onPress={pressMute}
    />
  );
  const archiveAction = () => (
    <RowAction
      key="archive"
      icon={isArchived ? 'Unarchive' : 'Archive'}
      label={archiveLabel}
      color={darkBrown}
      onPress={pressArchive}
    />
  );
  const muteEntry = { key: 'mute', text: muteLabel, onPress: pressMute };
  const archiveEntry = { key: 'archive', text: archiveLabel, onPress: pressArchive };
  const canArchive = isArchivable(chat);
  const entries = canArchive ? [muteEntry, archiveEntry] : [muteEntry];

  const news = [
    isMuted && 'Muted',
    isUnread && 'Unread messages',
    preview.sender,
    ...TextUtil.parseHtml(preview.text).map(({ text }) => text),
  ];

  return (
    <SwipeableRow
      ref={swipe}
      spokenActions={entries}
      rightActions={canArchive ? [archiveAction, muteAction] : [muteAction]}
      actionToTriggerOnFullSwipe={() =>
        onAction(isMuted ? GroupChatMuteType.NONE : GroupChatMuteType.EIGHT_HOURS)
      }
    >
      <ContextMenuItem items={entries} isTouchOnly blurredViewComponent={<ContextMenuChatRow id={chatId} />}>
        <BaseButton.Pressable
          accessibilityLabel={title}
          {...describedBy(bodyId, news.filter(Boolean).join(' '))}
          onPress={() => requestAnimationFrame(() => openChat(chat))}
          style={({ pressed }) => [styles.row, pressed && styles.pressed]}
        >
          <View id={bodyId}>
            <ChatRow id={chatId} isMuted={isMuted} />
          </View>
        </BaseButton.Pressable>
      </ContextMenuItem>
    </SwipeableRow>
  );
});

const styles = StyleSheet.create({
  row: { backgroundColor: Theme.palette.color.white },
  pressed: { backgroundColor: Theme.palette.color.lightBuff },
});
