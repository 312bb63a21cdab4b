import { memo, useEffect, useRef, useState, type ReactNode } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useMonitoredEffect } from '../../hooks';
import { SliderContext, type PageEvent, type Pager } from './SliderContext';

const FADE_MS = 10;
const MS_WITHOUT_PRESSES = 2500;

type Props = {
  /** The last page from which a press still moves on, plus one. */
  itemNum: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

export const SliderContainer = memo(function SliderContainer({ itemNum, style, children }: Props) {
  const [curSlideIndex, setCurSlideIndex] = useState(0);
  const [canPress, setCanPress] = useState(false);
  const [position] = useState(() => new Animated.Value(0));
  const slideRef = useRef<Pager>(null);

  useMonitoredEffect(
    'SliderContainer.Animate',
    () => {
      Animated.timing(position, {
        toValue: curSlideIndex,
        duration: FADE_MS,
        useNativeDriver: false,
      }).start();
    },
    [curSlideIndex, position],
  );

  useEffect(() => {
    const timer = setTimeout(() => setCanPress(true), MS_WITHOUT_PRESSES);
    return () => clearTimeout(timer);
  }, []);

  const handleSetSlide = (index: number) => {
    requestAnimationFrame(() => slideRef.current?.setPage(index));
  };
  const slider = {
    curSlideIndex,
    slideRef,
    handleSetSlide,
    handleSlideChange: (event: PageEvent) => setCurSlideIndex(event.nativeEvent.position ?? 0),
    handleSlidePress: () => {
      if (canPress && curSlideIndex < itemNum) handleSetSlide(curSlideIndex + 1);
    },
    animateViewStyle: (index: number) => ({
      opacity: position.interpolate({
        inputRange: [index - 1, index, index + 1],
        outputRange: [0, 1, 0],
        extrapolate: 'clamp',
      }),
    }),
  };

  return (
    <SliderContext value={slider}>
      <View style={[styles.container, style]}>{children}</View>
    </SliderContext>
  );
});

const styles = StyleSheet.create({ container: { width: '100%', height: '100%' } });
