import { createContext, use, useRef, type ReactNode } from 'react';
import {
  Easing,
  useDerivedValue,
  useSharedValue,
  withRepeat,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { AppConstants } from '../../constants';

/** The pulse rises to 1 at the first of these parts of a cycle, is back at 0 by the second, and then rests. */
const PEAK = 2 / 7;
const REST = 6 / 7;

const pulseAt = (progress: number) => {
  'worklet';
  const easeOut = Easing.out(Easing.quad);
  if (progress < PEAK) return easeOut(progress / PEAK);
  return progress < REST ? 1 - easeOut((progress - PEAK) / (REST - PEAK)) : 0;
};

type PulseClock = {
  /** Starts the clock and gives the pulse, between 0 and 1. */
  getPulseValue: () => Readonly<SharedValue<number>>;
  /** Starts the clock and gives what drives it, from 0 to 1 in each cycle. */
  getDriverValue: () => Readonly<SharedValue<number>>;
  /** The callback runs at the end of each cycle; gives the id that removes it. */
  addLoopListener: (callback: () => void) => number;
  removeLoopListener: (id: number) => void;
};

export const AnimationContext = createContext<Partial<PulseClock>>({});

/** One clock for the whole app, so that everything that pulses does so in step. It stands still until asked for. */
export const AnimationProvider = ({ children }: { children?: ReactNode }) => {
  const driver = useSharedValue(0);
  const pulse = useDerivedValue(() => pulseAt(driver.get()));
  const listeners = useRef<{ id: number; callback: () => void }[]>([]);
  const nextId = useRef(0);
  const isRunning = useRef(false);

  const start = () => {
    if (isRunning.current) return;
    isRunning.current = true;
    const tellListeners = () => listeners.current.forEach(({ callback }) => callback());
    // Components ask while they render, when a shared value must not be written yet.
    queueMicrotask(() => {
      const cycle = withTiming(
        1,
        { duration: AppConstants.PULSE_ANIMATION_DURATION, easing: Easing.linear },
        () => scheduleOnRN(tellListeners),
      );
      driver.set(withRepeat(cycle, -1));
    });
  };

  const clock: PulseClock = {
    getPulseValue: () => {
      start();
      return pulse;
    },
    getDriverValue: () => {
      start();
      return driver;
    },
    addLoopListener: callback => {
      const id = nextId.current++;
      listeners.current = [...listeners.current, { id, callback }];
      return id;
    },
    removeLoopListener: id => {
      listeners.current = listeners.current.filter(listener => listener.id !== id);
    },
  };

  return <AnimationContext value={clock}>{children}</AnimationContext>;
};

export const useAnimations = () => use(AnimationContext);
