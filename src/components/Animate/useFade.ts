import { useSharedValue, withDelay, withTiming } from 'react-native-reanimated';

import { useMonitoredEffect } from '../../hooks';

/** Gives an opacity, and a function that brings it to 1 (visible) or 0. `autoStart` fades it away from where it starts. */
export const useFade = (duration = 500, delay = 0, startHidden = true, autoStart = false) => {
  const opacity = useSharedValue(startHidden ? 0 : 1);
  const fade = (isVisible: boolean) => {
    opacity.set(withDelay(delay, withTiming(isVisible ? 1 : 0, { duration })));
  };

  useMonitoredEffect(
    'AnimateHook.TriggerFadeAutomation',
    () => {
      if (autoStart) fade(startHidden);
    },
    [autoStart],
  );

  return [opacity, fade] as const;
};
