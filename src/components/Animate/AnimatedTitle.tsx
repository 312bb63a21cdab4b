import { useState } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';

import { useDidUpdate } from '../../hooks';
import { Text } from '../Text';

const FADE = { duration: 300, easing: Easing.linear };

type Props = { title: { text: string; color: string }; style?: StyleProp<TextStyle> };

/** Fades the old title out and the new one in. */
export const AnimatedTitle = ({ title, style }: Props) => {
  const [shown, setShown] = useState(title);
  const opacity = useSharedValue(1);

  useDidUpdate(() => {
    opacity.set(withTiming(0, FADE));
    const swap = setTimeout(() => {
      setShown(title);
      opacity.set(withTiming(1, FADE));
    }, FADE.duration + 1);
    return () => clearTimeout(swap);
  }, [title.text, title.color]);

  const fading = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View style={fading}>
      <Text numberOfLines={1} style={[style, { color: shown.color }]}>
        {shown.text}
      </Text>
    </Animated.View>
  );
};
