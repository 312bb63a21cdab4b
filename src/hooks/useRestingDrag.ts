import { clamp, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

/** In points per second; a finger that has rested is seldom quite still as it lifts. */
const SLOWEST_SWIPE = 50;

type Options = {
  itemSize: number;
  itemCount: number;
  firstIndex?: number;
  onRest?: (index: number) => void;
};

/**
 * The carousel library goes back to where a drag began when the finger rests before it lifts. With this offset, and
 * this end of its gesture, it stops at the nearest item. Its `data` must be plain keys: it puts off what it takes for a
 * change of them until the movement is over, and of this end it never hears.
 */
export const useRestingDrag = ({ itemSize, itemCount, firstIndex = 0, onRest }: Options) => {
  const offset = useSharedValue(-firstIndex * itemSize);

  const stopAtNearest = ({ velocityX }: { velocityX: number }) => {
    'worklet';
    if (Math.abs(velocityX) > SLOWEST_SWIPE) return;
    const nearest = clamp(Math.round(-offset.get() / itemSize), 0, itemCount - 1);
    offset.set(
      withTiming(-nearest * itemSize, undefined, isFinished => {
        if (isFinished && onRest) scheduleOnRN(onRest, nearest);
      }),
    );
  };

  return { offset, stopAtNearest };
};
