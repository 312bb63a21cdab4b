import { memo, useId, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import {
  BaseButton,
  ContextMenuItem,
  SwipeableRow,
  useOpenOverlay,
  type SwipeableRowHandle,
} from '../../../components';
import { chatScreen, openChat, screenOfChat } from '../../../routing';
import { useAppDispatch, useAppSelector, useSaving } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import type { ResolvedChat } from '../../../store/model';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { ChatType, DefaultChatSubtype, GroupChatMuteType } from '../../../types';
import { describedBy, TextUtil } from '../../../utils';
import { MuteOverlay, useMuteAction } from '../Mute';
import { ChatRow } from './ChatRow';
import { ContextMenuChatRow } from './ContextMenuChatRow';
import { RowAction } from './RowAction';
import { useChatRow } from './useChatRow';

const { burntOrange, darkBrown } = Theme.palette.color;

type Props = {
  chatId: number;
  /** The community that the list shows. */
  directoryId: number;
};

/** Every family needs its community's own chats, and a tool's chat ends with the tool. */
const isArchivable = ({ type, defaultChatSubtype }: ResolvedChat) =>
  type === ChatType.DEFAULT &&
  defaultChatSubtype !== DefaultChatSubtype.COMMUNITY &&
  defaultChatSubtype !== DefaultChatSubtype.NEWSLETTER_FYI;

/** A chat in the list: a press opens it, a swipe or a long press offers what else can be done. */
export const ChatListRow = memo(function ChatListRow({ chatId, directoryId }: Props) {
  const dispatch = useAppDispatch();
  const { save } = useSaving();
  const row = useChatRow(chatId);
  const selfId = useAppSelector(select.selfUser.id);
  const swipe = useRef<SwipeableRowHandle>(null);
  const openOverlay = useOpenOverlay();
  const { onAction, isMuted, isSubmitting } = useMuteAction(chatId);
  const bodyId = useId();
  if (!row) return null;

  const { chat, title, preview, isUnread } = row;
  const isArchived = !!chat.membership?.archived;
  const muteLabel = isMuted ? 'Unmute' : 'Mute';
  const archiveLabel = isArchived ? 'Unarchive' : 'Archive';

  const open = () => {
    const screen = screenOfChat(chat, selfId);

    if (chat.type === ChatType.DEFAULT) openChat(chatScreen[ChatType.DEFAULT](chatId), { directoryId });
    else if (screen) openChat(screen);
  };

  const pressMute = () => {
    swipe.current?.close();
    if (isMuted) return onAction(GroupChatMuteType.NONE);
    return openOverlay(MuteOverlay, { onAction });
  };

  const pressArchive = () => {
    swipe.current?.close();
    return save(() => dispatch(GroupChatAction.setArchiveFlag(chatId, !isArchived)));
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
          onPress={() => requestAnimationFrame(open)}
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
