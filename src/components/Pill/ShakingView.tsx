import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';

import { useMonitoredEffect } from '../../hooks';

const SHAKE_MS = 900;
const REST_MS = 2000;
const END = 5;

/** Two and a half swings, at every half step of the driver. */
const offsets = [0, -15, 0, 15, 0, -15, 0, 15, 0, -15, 0];
const steps = offsets.map((_, index) => index / 2);

type Props = { enabled: boolean; containerStyle?: StyleProp<ViewStyle>; children?: ReactNode };

/** Draws the eye to something that was never touched. */
export const ShakingView = ({ enabled, containerStyle, children }: Props) => {
  const driver = useSharedValue(0);
  const shake = useAnimatedStyle(() => ({
    transform: [{ translateX: interpolate(driver.get(), steps, offsets) }],
  }));

  useMonitoredEffect(
    'ShakingView.Shake',
    () => {
      if (!enabled) return;

      driver.set(
        withRepeat(
          withSequence(
            withTiming(END, { duration: SHAKE_MS, easing: Easing.linear }),
            withDelay(REST_MS, withTiming(0, { duration: 0 })),
          ),
          -1,
        ),
      );

      return () => {
        cancelAnimation(driver);
        driver.set(0);
      };
    },
    [enabled, driver],
  );

  return <Animated.View style={[containerStyle, shake]}>{children}</Animated.View>;
};
