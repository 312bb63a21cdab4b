/** Runs a call at once or not at all: calls within the wait after one that ran are dropped. */
export const throttle = <Args extends unknown[], Result>(run: (...args: Args) => Result, wait = 1000) => {
  let lastRun = -Infinity;
  let result: Result;

  /** Gives the result of the latest call that ran. */
  return (...args: Args): Result => {
    const now = Date.now();
    // A clock that was set back must not block a button for hours.
    if (now - lastRun >= wait || now < lastRun) {
      lastRun = now;
      result = run(...args);
    }
    return result;
  };
};
