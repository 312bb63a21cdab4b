import { standIns } from '../standIns';
import type { CrashReporter } from './contract';

export type * from './contract';

/** Nothing leaves the browser. */
export const crashReporter: CrashReporter = {
  start: () => {},
  captureException: (error, context) => {
    standIns.crashReports.push({ error: String(error), context });
    console.warn('Crash report:', error, context);
  },
  captureMessage: (message, context) => {
    standIns.crashReports.push({ message, context });
    console.warn('Crash report:', message, context);
  },
  setUser: () => {},
};
