/** The start of each running timer. */
const timerMap = new Map<string, number>();

export const PerformanceUtil = {
  timerMap,
  startTimer: (key: string) => {
    if (timerMap.has(key)) console.warn('Duplicate timer key entered');
    timerMap.set(key, performance.now());
  },
  /** The milliseconds since the start; not a number when the timer never ran. */
  endTimer: (key: string) => {
    const elapsed = performance.now() - (timerMap.get(key) ?? NaN);
    timerMap.delete(key);
    console.log(`GOT TIME DIFF ${key}: ${elapsed}`);
    return elapsed;
  },
};
