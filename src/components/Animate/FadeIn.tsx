import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';

import { useMonitoredEffect } from '../../hooks';
import { useFade } from './useFade';

type Props = {
  duration?: number;
  /** Milliseconds to wait. */
  after?: number;
  /** While false, the children stay hidden; turning it off later hides nothing. */
  active?: boolean;
  children?: ReactNode;
};

export const FadeIn = ({ duration = 500, after = 0, active = true, children }: Props) => {
  const [opacity, fade] = useFade(duration, after);

  useMonitoredEffect(
    'FadeIn.TriggerFadeAnimation',
    () => {
      if (active) fade(true);
    },
    [active],
  );

  const style = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return <Animated.View style={style}>{children}</Animated.View>;
};
