import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';

import { useMonitoredEffect } from '../../hooks';
import { Theme } from '../../theme';
import { HexagonUtil } from '../../utils';
import { HexagonShape } from './HexagonShape';

const LOOP_MS = 1000;
const SIZE = 15;
const BOX = { width: 60, height: 52 };
const COUNT = 6;
/** The part of a loop in which a hexagon lights up; in the rest it dims. */
const RISE = 0.2;

const positionOf = (index: number, ringRadius: number) => {
  const angle = ((150 - 60 * index) * Math.PI) / 180;
  return {
    top: BOX.width / 2 + ringRadius * Math.cos(angle) - SIZE / 2,
    left: BOX.height / 2 + ringRadius * Math.sin(angle) - HexagonUtil.heightFromWidth(SIZE) / 2,
  };
};

type LightProps = { index: number; ringRadius: number; loop: SharedValue<number> };

const Light = ({ index, ringRadius, loop }: LightProps) => {
  const start = index / COUNT;
  const brightness = useAnimatedStyle(() => ({
    opacity: interpolate(
      loop.get(),
      [start - 1, start - 1 + RISE, start, start + RISE, start + 1],
      [0.2, 1, 0.2, 1, 0.2],
    ),
  }));
  // The orange lies over the camel: cheaper than a fill that changes, and the same to the eye.
  const glow = useAnimatedStyle(() => {
    const sinceStart = (loop.get() - start + 1) % 1;
    return { opacity: sinceStart < RISE ? sinceStart / RISE : 0 };
  });
  return (
    <Animated.View style={[styles.light, positionOf(index, ringRadius), brightness]}>
      <HexagonShape width={SIZE} color={Theme.palette.color.lightCamel} />
      <Animated.View style={[StyleSheet.absoluteFill, glow]}>
        <HexagonShape width={SIZE} color={Theme.palette.color.lightOrange} />
      </Animated.View>
    </Animated.View>
  );
};

type Props = { style?: StyleProp<ViewStyle>; SHAPE_RADIUS?: number };

export const HexagonSpinner = ({ style, SHAPE_RADIUS = 22.5 }: Props) => {
  const loop = useSharedValue(0);

  useMonitoredEffect(
    'HexagonSpinner.StartAnimation',
    () => {
      // A spinner that stands still would look like an app that hangs.
      const reduceMotion = ReduceMotion.Never;
      const once = withTiming(1, { duration: LOOP_MS, easing: Easing.linear, reduceMotion });
      loop.set(withRepeat(once, -1, false, undefined, reduceMotion));
    },
    [loop],
  );

  return (
    <View accessible accessibilityRole="progressbar" accessibilityLabel="Loading" style={[BOX, style]}>
      {Array.from({ length: COUNT }, (_, index) => (
        <Light key={index} index={index} ringRadius={SHAPE_RADIUS} loop={loop} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ light: { position: 'absolute' } });
