import { memo, useEffect, useRef, useState, type ComponentType } from 'react';
import { FlatList, PixelRatio, Platform, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { Separator } from '../../../components';
import { useDidUpdate } from '../../../hooks';
import { readingBack } from '../../../routing';
import { getRowKey, isPendingItem, type ChatItem } from '../../../store/model';
import { Theme } from '../../../theme';
import type { ChatCards } from '../cards';
import { isSeparator, type TimelineEntry } from './timelineEntries';

/** Whoever is this close to the newest post follows the conversation. */
const NEWEST_END = Theme.spacing(10);

/** While the list follows a new post, it is away from its newest end by itself, for less than this. */
const FOLLOWING_MS = 500;

const isAndroid = Platform.OS === 'android';

type CardProps = { cards: ChatCards; item: ChatItem };

const ChatTimelineRow = memo(function ChatTimelineRow({ cards, item }: CardProps) {
  const Card = cards[item.type] as ComponentType<{ data: ChatItem }> | undefined;

  return Card ? <Card data={item} /> : null;
});

const DayLabel = memo(function DayLabel({ text }: { text: string }) {
  return <Separator label={text} labelStyle={styles.day} style={styles.separator} />;
});

// The bench counts by these names how many rows a change draws anew.
ChatTimelineRow.displayName = 'ChatTimelineRow';
DayLabel.displayName = 'ChatTimelineDay';

type Props = {
  /** Its key. */
  chat: string;
  /** The newest first. */
  entries: readonly TimelineEntry[];
  cards: ChatCards;
  onOldestReached: () => void;
  /** Whether the parent has gone back from the newest post. */
  onReadBack: (isReadingBack: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

/** The newest post is at the bottom, and there the list begins. */
export const ChatTimeline = memo(function ChatTimeline({
  chat,
  entries,
  cards,
  onOldestReached,
  onReadBack,
  style,
}: Props) {
  const list = useRef<FlatList<TimelineEntry>>(null);
  const offset = useRef(0);
  const followedAt = useRef(0);
  const [isAway, setIsAway] = useState(false);
  const newestRow = entries[0] && getRowKey(entries[0]);
  const drawnBefore = useRef(entries);

  const isAtNewestEnd = () => offset.current < NEWEST_END;
  const isFollowing = () => Date.now() - followedAt.current < FOLLOWING_MS;
  /** A finger goes its own way, also where a post has come in under it. */
  const endFollowing = () => {
    followedAt.current = 0;
  };
  const checkPlace = () => setIsAway(!isAtNewestEnd() && !isFollowing());

  useDidUpdate(() => {
    const isNew = !drawnBefore.current.some(entry => getRowKey(entry) === newestRow);
    drawnBefore.current = entries;
    // A slow phone may draw a message only once it is a post, which keeps the message's row.
    const isSentHere = isNew && !!newestRow && isPendingItem({ key: newestRow });
    const isOnItsWay = isFollowing();
    // Somebody who reads back stays where they are, however busy the chat.
    if (isSentHere || isAtNewestEnd() || isOnItsWay) {
      followedAt.current = Date.now();
      setTimeout(checkPlace, FOLLOWING_MS);
      // Android scrolls before it adds the post, which then ends the animation: from further back it has to jump.
      const mustJump = isAndroid && (isOnItsWay || !isAtNewestEnd());
      list.current?.scrollToOffset({ offset: 0, animated: !mustJump });
    }
  }, [newestRow]);

  useEffect(() => {
    if (!isAway) return;
    const end = readingBack.begin(chat, () => list.current?.scrollToOffset({ offset: 0, animated: false }));
    onReadBack(true);

    return () => {
      end();
      onReadBack(false);
    };
  }, [chat, isAway, onReadBack]);

  return (
    <FlatList
      ref={list}
      inverted
      data={entries}
      keyExtractor={getRowKey}
      renderItem={({ item }) =>
        isSeparator(item) ? <DayLabel text={item.text} /> : <ChatTimelineRow cards={cards} item={item} />
      }
      onEndReached={onOldestReached}
      onEndReachedThreshold={1}
      onScrollBeginDrag={endFollowing}
      onScrollEndDrag={endFollowing}
      onScroll={({ nativeEvent }) => {
        offset.current = nativeEvent.contentOffset.y;
        checkPlace();
      }}
      scrollEventThrottle={16}
      maintainVisibleContentPosition={{
        minIndexForVisible: 0,
        // Android counts this in pixels.
        autoscrollToTopThreshold: isAndroid ? PixelRatio.getPixelSizeForLayoutSize(NEWEST_END) : NEWEST_END,
      }}
      initialNumToRender={12}
      maxToRenderPerBatch={4}
      windowSize={7}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      bounces={false}
      overScrollMode="never"
      style={style}
      contentContainerStyle={styles.content}
    />
  );
});

const styles = StyleSheet.create({
  content: { paddingVertical: Theme.spacing(1) },
  separator: { marginHorizontal: Theme.spacing(2.5) },
  day: { ...Theme.typography.smallEmphasized, color: Theme.palette.color.lightBrown },
});
