import { useRef, type DependencyList, type EffectCallback } from 'react';

import { useMonitoredEffect } from './useMonitoredEffect';

/** An effect that skips the first display. */
export const useDidUpdate = (callback: EffectCallback, inputs: DependencyList): void => {
  const hasMounted = useRef(false);

  useMonitoredEffect(
    'useDidUpdate.RunCallback',
    () => {
      if (hasMounted.current) return callback();

      hasMounted.current = true;
    },
    inputs,
  );
};
