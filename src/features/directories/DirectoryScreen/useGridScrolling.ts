import { useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  useWindowDimensions,
  type FlatList,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import { useAnimatedRef, useAnimatedStyle, useScrollOffset } from 'react-native-reanimated';

import { getSettlingOffset, SEARCH_BAND } from './searchBand';

const FIRST_SCROLL_MS = 300;
/** Scrolling mounts further tiles in steps of about a row. */
const STEP = 200;
const SCREENS_AROUND = 2;

type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Keeps the search field tucked away above the grid while it is idle, and tells which part of the grid is near. */
export const useGridScrolling = (isSearching: boolean) => {
  const { height } = useWindowDimensions();
  const list = useAnimatedRef<FlatList<never>>();
  const scrolled = useScrollOffset(list);
  const dragStart = useRef(0);
  const firstScroll = useRef<ReturnType<typeof setTimeout>>(undefined);
  const [top, setTop] = useState(0);
  const [listHeight, setListHeight] = useState(0);

  useEffect(() => {
    const hideSearch = () => list.current?.scrollToOffset({ offset: SEARCH_BAND, animated: false });
    firstScroll.current = setTimeout(hideSearch, FIRST_SCROLL_MS);

    return () => clearTimeout(firstScroll.current);
  }, [list]);

  const searchPlace = useAnimatedStyle(() => ({
    transform: [{ translateY: isSearching ? Math.max(0, scrolled.value) : 0 }],
  }));

  /** For whoever is quicker than the first scroll. */
  const stayPut = () => clearTimeout(firstScroll.current);

  /** The first row, with the search field above it or tucked away. */
  const showTop = (withSearch: boolean) =>
    list.current?.scrollToOffset({ offset: withSearch ? 0 : SEARCH_BAND, animated: false });

  const onScroll = ({ nativeEvent: { contentOffset } }: ScrollEvent) => {
    if (contentOffset.y > 0) stayPut();
    setTop(Math.max(0, Math.floor(contentOffset.y / STEP) * STEP));
  };

  const onScrollBeginDrag = ({ nativeEvent }: ScrollEvent) => {
    dragStart.current = nativeEvent.contentOffset.y;
    Keyboard.dismiss();
  };

  const onScrollEndDrag = ({ nativeEvent }: ScrollEvent) => {
    const offset = getSettlingOffset(dragStart.current, nativeEvent.contentOffset.y);
    // The field would cover the first row.
    if (offset !== undefined)
      list.current?.scrollToOffset({ offset: isSearching ? 0 : offset, animated: true });
  };

  return {
    listProps: {
      flatListRef: list,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setListHeight(nativeEvent.layout.height),
      onScroll,
      onScrollBeginDrag,
      onScrollEndDrag,
      scrollEventThrottle: 16,
      // A few tiles would leave the search field half in view.
      contentContainerStyle: { minHeight: listHeight + SEARCH_BAND },
    },
    searchPlace,
    mountedBand: { top: top - SCREENS_AROUND * height, bottom: top + (1 + SCREENS_AROUND) * height },
    stayPut,
    showTop,
  };
};
