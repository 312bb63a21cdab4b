import { memo, useState } from 'react';
import { Animated, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { useMonitoredEffect } from '../../hooks';
import { Theme } from '../../theme';

const MOVE_MS = 300;

type Props = {
  slidesAmount?: number;
  currentSlideIndex?: number;
  activeColor?: string;
  inActiveColor?: string;
  style?: StyleProp<ViewStyle>;
};

export const SliderIndicators = memo(function SliderIndicators({
  slidesAmount = 1,
  currentSlideIndex = 0,
  activeColor = Theme.palette.color.lightOrange,
  inActiveColor = Theme.palette.color.coffee,
  style,
}: Props) {
  const [position] = useState(() => new Animated.Value(currentSlideIndex));

  useMonitoredEffect(
    'SliderIndicators.Animate',
    () => {
      Animated.timing(position, {
        toValue: currentSlideIndex,
        duration: MOVE_MS,
        useNativeDriver: false,
      }).start();
    },
    [currentSlideIndex, position],
  );

  return (
    <View style={[styles.row, style]}>
      {Array.from({ length: slidesAmount }, (_, index) => (
        <Animated.View
          key={index}
          style={[
            styles.dot,
            {
              backgroundColor: position.interpolate({
                inputRange: [index - 1, index, index + 1],
                outputRange: [inActiveColor, activeColor, inActiveColor],
                extrapolate: 'clamp',
              }),
            },
          ]}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center' },
  dot: { width: 10, height: 10, borderRadius: 5, marginHorizontal: 5 },
});
