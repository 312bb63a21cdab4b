import { useState } from 'react';
import { Gesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** Later than a zoomed photo starts to move, so that it keeps the drag. */
const PAGING_DISTANCE = 20;
/** A flick counts as far as it would get in this time. */
const FLICK_SECONDS = 0.3;
const TURNING = { duration: 200 };

/**
 * Moves a row of pages, each as wide as the screen, one page at a time. A scroll view would not follow
 * a mouse, and the carousel library springs back from a drag that rests before it ends.
 */
export const usePaging = (count: number, firstPage: number, width: number) => {
  const [page, setPage] = useState(firstPage);
  /** In pages; between two while they slide. */
  const position = useSharedValue(firstPage);
  const rowStyle = useAnimatedStyle(() => ({ transform: [{ translateX: -position.get() * width }] }));

  const turnTo = (next: number) => {
    position.set(withTiming(next, TURNING));
    setPage(next);
  };

  const drag = Gesture.Pan()
    .enabled(count > 1)
    .maxPointers(1)
    .activeOffsetX([-PAGING_DISTANCE, PAGING_DISTANCE])
    .onChange(({ changeX }) => position.set(clamp(position.get() - changeX / width, 0, count - 1)))
    .onEnd(({ velocityX }) => {
      const reached = Math.round(position.get() - (velocityX * FLICK_SECONDS) / width);
      const next = clamp(reached, Math.max(0, page - 1), Math.min(count - 1, page + 1));
      position.set(withTiming(next, TURNING));
      scheduleOnRN(setPage, next);
    });

  return { page, turnTo, drag, rowStyle };
};
