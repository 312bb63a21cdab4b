import { standIns } from '../standIns';
import type { CrashContext, CrashReporter } from './contract';

/** Journeys watch the console for this line. */
const headline = (what: unknown, { tags }: CrashContext = {}) =>
  `Crash report: ${String(what)}${tags?.url ? ` (${tags.method} ${tags.url})` : ''}\n`;

/** Nothing leaves the browser. */
export const crashReporter: CrashReporter = {
  start: () => {},
  captureException: (error, context) => {
    standIns.crashReports.push({ error: String(error), context });
    console.warn(headline(error, context), error, context);
  },
  captureMessage: (message, context) => {
    standIns.crashReports.push({ message, context });
    console.warn(headline(message, context), context);
  },
  setUser: () => {},
};
