import { useDidUpdate, useMonitoredEffect } from '../hooks';

const INTERVAL_MS = 10_000;

/** Lets `again` through only while no earlier run of the same step is under way. */
export const repeatable = (step: () => Promise<unknown>) => {
  let running = 0;

  const run = async () => {
    running += 1;

    try {
      await step();
    } finally {
      running -= 1;
    }
  };

  return { run, again: () => (running === 0 ? run() : Promise.resolve()) };
};

/**
 * Asks again for something that the start can't do without, until it is there:
 * at once when the connection or the parent comes back, else every ten seconds.
 */
export const useAskAgain = (
  label: string,
  ask: () => void,
  { isMissing, isActive, isOnline }: { isMissing: boolean; isActive: boolean; isOnline: boolean },
) => {
  useMonitoredEffect(label, () => {
    if (!isMissing || !isActive) return;

    const timer = setInterval(ask, INTERVAL_MS);

    return () => clearInterval(timer);
  }, [isMissing, isActive]);

  useDidUpdate(() => {
    if (isMissing && isActive && isOnline) {
      ask();
    }
  }, [isActive, isOnline]);
};
