import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

/** Whether no other screen has opened over the caller's. What belongs to no screen is always in front. */
export const useIsInFront = (): boolean => {
  const navigation = use(NavigationContext);

  return useSyncExternalStore(
    redraw => {
      const stops = (['focus', 'blur'] as const).map(event => navigation?.addListener(event, redraw));

      return () => stops.forEach(stop => stop?.());
    },
    () => navigation?.isFocused() ?? true,
  );
};
