import { useLayoutEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewProps, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

type Props = {
  children?: ReactNode;
  duration?: number;
  style?: StyleProp<ViewStyle>;
  pointerEvents?: ViewProps['pointerEvents'];
};

/** Fades from the old children to the new. Of those that arrive while a fade runs, only the latest follow. */
export const Fade = ({ children, duration = 300, style, pointerEvents = 'box-none' }: Props) => {
  const [layers, setLayers] = useState({ incoming: children, outgoing: null as ReactNode, isFading: false });
  const progress = useSharedValue(1);

  if (!layers.isFading && children !== layers.incoming) {
    setLayers({ incoming: children, outgoing: layers.incoming, isFading: true });
  }

  // By `layers` and not by its flag, which stays up when the next children were already waiting.
  useLayoutEffect(() => {
    if (!layers.isFading) return;
    const finish = () => setLayers(({ incoming }) => ({ incoming, outgoing: null, isFading: false }));
    progress.set(0);
    progress.set(withTiming(1, { duration }, () => scheduleOnRN(finish)));
  }, [layers, duration, progress]);

  const outgoingStyle = useAnimatedStyle(() => ({ opacity: 1 - progress.get() }));
  const incomingStyle = useAnimatedStyle(() => ({ opacity: progress.get() }));
  return (
    <View style={style} pointerEvents={pointerEvents}>
      <Animated.View pointerEvents={pointerEvents} style={[StyleSheet.absoluteFill, outgoingStyle]}>
        {layers.outgoing}
      </Animated.View>
      <Animated.View pointerEvents={pointerEvents} style={[StyleSheet.absoluteFill, incomingStyle]}>
        {layers.incoming}
      </Animated.View>
    </View>
  );
};
