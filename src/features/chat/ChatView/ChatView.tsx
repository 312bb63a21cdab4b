import { useState, type ReactNode } from 'react';
import { Platform, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Background, ContextMenuProvider, OverlayHost, ScreenLayout } from '../../../components';
import { EScreenLayoutMode } from '../../../constants';
import { useKeyboard } from '../../../hooks';
import { keyOfChat } from '../../../routing';
import { useToday } from '../../../store';
import type { PostSource } from '../../../store/actions';
import type { ChatItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { chatCards, type ChatCards } from '../cards';
import { ChatDetailSheets } from './ChatDetailSheets';
import { ChatTimeline } from './ChatTimeline';
import { ChatViewComposer, type ComposerProps } from './ChatViewComposer';
import { ChatViewHeader, type ChatHeaderProps } from './ChatViewHeader';
import { getTimelineEntries, loadingEntries, withoutOlderLines, type TimelineEntry } from './timelineEntries';
import { usePagination } from './usePagination';
import { useMarkAsRead, useSync } from './useVisit';
import { useWaitingItems } from './useWaitingItems';

type Props = PostSource &
  ChatHeaderProps &
  ComposerProps & {
    /** From the oldest to the newest. */
    chatItems: readonly ChatItem[];
    usePagination?: boolean;
    useMarkRead?: boolean;
    /** Cards beside, or in place of, the usual ones. */
    renderMap?: ChatCards;
    filterVisibleChatItems?: (entries: TimelineEntry[]) => TimelineEntry[];
    /** Takes the place of the header. */
    HeaderComponent?: ReactNode;
    hideFooter?: boolean;
    /** Takes the place of the composer. */
    FooterComponent?: ReactNode;
    background?: ReactNode;
    contentStyle?: StyleProp<ViewStyle>;
    style?: StyleProp<ViewStyle>;
    modal?: ReactNode;
  };

const FooterBand = ({ isNarrow, children }: { isNarrow: boolean; children: ReactNode }) => {
  const { isKeyboardUp } = useKeyboard();
  const { bottom } = useSafeAreaInsets();
  // Android's keyboard stands on the navigation bar, iOS's covers the home indicator.
  const isInsetCovered = isKeyboardUp && Platform.OS === 'ios';

  return (
    <View
      style={[
        styles.footer,
        isNarrow && styles.narrowFooter,
        { paddingBottom: Theme.spacing(1) + (isInsetCovered ? 0 : bottom) },
      ]}
    >
      {children}
    </View>
  );
};

const plainBackground = <Background.Base style={{ backgroundColor: Theme.palette.color.lightBuff }} />;

/** The screen of any chat: its timeline between a header and a composer. */
export const ChatView = (props: Props) => {
  const { chatId, renderMap } = props;
  const waitingItems = useWaitingItems(keyOfChat(props.screen));
  const chatItems = waitingItems.length > 0 ? [...props.chatItems, ...waitingItems] : props.chatItems;
  const { hasOlderPosts, isLoadingOlder, loadOlderPosts } = usePagination(props);
  const [isReadingBack, setIsReadingBack] = useState(false);
  useSync(chatId);
  useMarkAsRead(chatId, !!props.useMarkRead, isReadingBack);

  const allEntries = getTimelineEntries(hasOlderPosts ? withoutOlderLines(chatItems) : chatItems, useToday());
  const visibleEntries = (hasOlderPosts && props.filterVisibleChatItems?.(allEntries)) || allEntries;
  const entries = isLoadingOlder ? [...visibleEntries, ...loadingEntries] : visibleEntries;

  const footer = !props.hideFooter && (
    <FooterBand isNarrow={!!props.footerWidget}>
      {props.FooterComponent ?? <ChatViewComposer {...props} />}
    </FooterBand>
  );

  return (
    <OverlayHost>
      <ContextMenuProvider>
        <ScreenLayout
          background={props.background ?? plainBackground}
          header={props.HeaderComponent ?? <ChatViewHeader {...props} />}
          footer={footer}
          modal={props.modal}
          isKeyboardAvoidEnabled
          keyboardVerticalOffset={1}
          screenLayoutMode={EScreenLayoutMode.USE_NO_VIEW}
          contentStyle={[styles.content, props.contentStyle]}
        >
          <ChatTimeline
            entries={entries}
            cards={renderMap ? { ...chatCards, ...renderMap } : chatCards}
            chat={keyOfChat(props.screen)}
            onOldestReached={loadOlderPosts}
            onReadBack={setIsReadingBack}
            style={[styles.list, props.style]}
          />
        </ScreenLayout>
        <ChatDetailSheets />
      </ContextMenuProvider>
    </OverlayHost>
  );
};

const styles = StyleSheet.create({
  content: { paddingTop: 0, paddingHorizontal: 0 },
  list: { flex: 1 },
  footer: {
    paddingTop: Theme.spacing(1),
    paddingHorizontal: Theme.spacing(2.5),
    backgroundColor: Theme.palette.color.white,
  },
  narrowFooter: { paddingHorizontal: Theme.spacing(1.5) },
});
