/*
 * Shows the feed as one virtualized list in which the headers of months stick to the top. The
 * items become flat rows, and the height of each row and of the list's own header gives its
 * offset, so that the list can jump to a row it has not drawn. The rows in view decide the top
 * month, which reaches the month headers through context.
 */
import { useCallback, useEffect, useRef, useState } from 'react';
import { FlatList, StyleSheet, View, type ListRenderItem, type ViewToken } from 'react-native';

import { Images } from '../../../assets';
import { EmptyTab } from '../../../components';
import { handleError } from '../../../errors';
import { useTabBarHeight } from '../../../routing';
import { useAppDispatch, useShouldShowCalendarNux } from '../../../store';
import type { FeedItem } from '../../../store/model';
import { Theme } from '../../../theme';
import { EFilterType } from '../../../types';
import { CalendarNux, EPromoManagerScreen, PromoManager } from '../../onboarding';
import { FeedItemRow } from './FeedItemRow';
import { getFeedRows, type FeedRow } from './feedRows';
import { MonthHeader, TopMonth } from './MonthHeader';
import { useJumpToItem, type FeedTarget } from './useJumpToItem';
import { useRowLayouts } from './useRowLayouts';

type Props = FeedTarget & {
  /**
   * Must come the earliest first: getFeedRows keeps that order, or turns it round for the past.
   */
  feedData: readonly FeedItem[];
  /** The id of a feed filter. */
  filterType?: number;
  selectedDirectoryId: number;
  onRefresh?: () => void;
  isRefreshing?: boolean;
  hideHeader?: boolean;
};

/**
 * Stands outside the component, so the list gets the same function at each render.
 */
const renderRow: ListRenderItem<FeedRow> = ({ item: row }) =>
  row.item ? (
    <FeedItemRow item={row.item} day={row.day} />
  ) : (
    <MonthHeader label={row.label} month={row.month} />
  );

const empty = <EmptyTab picture={Images.FeedEmptyState} text="Dates, events and activities will show here" />;

export const FeedList = ({
  feedData,
  filterType,
  selectedDirectoryId,
  onRefresh,
  isRefreshing = false,
  hideHeader,
  ...target
}: Props) => {
  const dispatch = useAppDispatch();
  const tabBarHeight = useTabBarHeight();
  // Where this holds, the picture for an empty feed is left out too, since the introduction
  // already fills the list.
  const showsCalendarNux = useShouldShowCalendarNux() && !hideHeader;
  const list = useRef<FlatList<FeedRow>>(null);
  // Stays 0 until the header is laid out; each new height then shifts the offsets of all rows.
  const [headerHeight, setHeaderHeight] = useState(0);
  const [topMonth, setTopMonth] = useState(0);

  // The layouts, the jump and the list must all get this same array, because they share its
  // indexes.
  const rows = getFeedRows(feedData, filterType);
  const getItemLayout = useRowLayouts(rows, headerHeight);
  useJumpToItem(list, rows, filterType === EFilterType.ALL_PAST_ACTIVITY, target);

  // Another list begins at its top.
  useEffect(() => {
    // A jump waits on a timer, so this reset comes before it and doesn't undo it.
    list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [filterType, selectedDirectoryId]);

  // By the second row, so that a header is opaque before it meets the one that it replaces.
  // The list refuses another function than the one it began with.
  const noteTopMonth = useCallback(
    ({ viewableItems }: { viewableItems: ViewToken<FeedRow>[] }) =>
      setTopMonth((viewableItems[1] ?? viewableItems[0])?.item.month ?? 0),
    [],
  );

  // A failed scroll is reported, not tried again. The message names the target by type and id, as
  // in "Event:12".
  const reportFailedJump = () => {
    const error = new Error(`Failed to scroll to ${target.defaultFeedItemType}:${target.defaultFeedItemId}`);
    return dispatch(handleError(error, '', undefined, false));
  };

  // The outer view is there even with a hidden header, so that its height is still measured.
  const header = (
    <View onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}>
      {!hideHeader && (
        <View style={styles.header}>
          {showsCalendarNux ? (
            <CalendarNux />
          ) : (
            <PromoManager screen={EPromoManagerScreen.FEED} directoryId={selectedDirectoryId} />
          )}
        </View>
      )}
    </View>
  );

  // A month at row index 0 and another at index 2 give the sticky indices 1 and 3; rows with an
  // item add nothing.
  return (
    <TopMonth value={topMonth}>
      <FlatList
        ref={list}
        testID="feed"
        data={rows}
        renderItem={renderRow}
        getItemLayout={getItemLayout}
        // The list's own header counts as the first child.
        stickyHeaderIndices={rows.flatMap(({ item }, index) => (item ? [] : index + 1))}
        windowSize={4}
        // Android would detach a pinned header once its own place has left the screen.
        removeClippedSubviews={false}
        ListHeaderComponent={header}
        ListEmptyComponent={showsCalendarNux ? null : empty}
        onViewableItemsChanged={noteTopMonth}
        onScrollToIndexFailed={reportFailedJump}
        refreshing={isRefreshing}
        onRefresh={onRefresh}
        style={styles.list}
        contentContainerStyle={
          rows.length > 0 || showsCalendarNux
            ? { paddingBottom: tabBarHeight + Theme.spacing(4) }
            : styles.empty
        }
      />
    </TopMonth>
  );
};

const styles = StyleSheet.create({
  list: { flex: 1 },
  header: { paddingTop: Theme.spacing(0.5) },
  empty: { flexGrow: 1 },
});
