import { useMemo } from 'react';

import { throttle } from '../../utils';

type Handler<Args extends unknown[]> = (...args: Args) => void;

const nothing = () => {};

/**
 * Runs `onPress` on the first press and drops those that follow within a second.
 * The second belongs to the given function: a redraw that brings another one
 * starts afresh, so a check box can be switched back at once.
 */
export const usePressHandler = <Args extends unknown[]>(
  onPress: Handler<Args> | null | undefined,
  isThrottled = true,
): Handler<Args> =>
  useMemo(() => {
    if (!onPress) return nothing;
    return isThrottled ? throttle(onPress) : onPress;
  }, [onPress, isThrottled]);
