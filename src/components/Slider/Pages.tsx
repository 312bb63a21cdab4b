import { Children, memo, useEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { useSlider } from './SliderContext';

type Props = { initialPage?: number; scrollEnabled?: boolean; children?: ReactNode };

/** Shows one child at a time; a swipe brings the next. */
export const Pages = memo(function Slider({ initialPage = 0, scrollEnabled, children }: Props) {
  const { curSlideIndex, slideRef, handleSlideChange } = useSlider();
  const scrollView = useRef<ScrollView>(null);
  const selected = useRef(initialPage);
  const [width, setWidth] = useState(0);
  const pages = Children.toArray(children);
  const lastPage = pages.length - 1;

  useEffect(() => {
    slideRef.current = {
      setPage: index => {
        const x = Math.max(0, Math.min(index, lastPage)) * width;
        scrollView.current?.scrollTo({ x, animated: true });
      },
    };
    return () => {
      slideRef.current = null;
    };
  }, [slideRef, lastPage, width]);

  // The browser ignores the initial offset and keeps its own when the window changes.
  useEffect(() => {
    scrollView.current?.scrollTo({ x: selected.current * width, animated: false });
  }, [width]);

  return (
    <View style={styles.pager} onLayout={event => setWidth(event.nativeEvent.layout.width)}>
      <ScrollView
        ref={scrollView}
        horizontal
        pagingEnabled
        scrollEnabled={scrollEnabled}
        showsHorizontalScrollIndicator={false}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => {
          if (width === 0) return;
          const position = Math.round(nativeEvent.contentOffset.x / width);
          selected.current = position;
          if (position !== curSlideIndex) handleSlideChange({ nativeEvent: { position } });
        }}
        style={StyleSheet.absoluteFill}
      >
        {pages.map((page, index) => (
          <View key={index} style={{ width, flexGrow: 1 }}>
            {page}
          </View>
        ))}
      </ScrollView>
    </View>
  );
});

const styles = StyleSheet.create({ pager: { flexGrow: 1, minHeight: 480 } });
