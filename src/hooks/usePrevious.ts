import { useRef } from 'react';

import { useMonitoredEffect } from './useMonitoredEffect';

/** The value given at the previous display; absent at the first. */
export const usePrevious = <Value>(value: Value): Value | undefined => {
  const previous = useRef<Value>(undefined);

  useMonitoredEffect('usePrevious.SetRefValue', () => {
    previous.current = value;
  });

  // eslint-disable-next-line react-hooks/refs -- state would redraw, and this must change on every display
  return previous.current;
};
