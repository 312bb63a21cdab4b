import { standIns } from '../standIns';
import type { CrashFilter, CrashReport, CrashReporter } from './contract';
import { toScope } from './toScope';

let filter: CrashFilter = report => report;

/** Journeys watch the console for this line. */
const headline = ({ exception, message, tags }: CrashReport) => {
  const { type, value } = exception?.values?.[0] ?? {};
  const what = [type, value, message].filter(Boolean).join(': ');
  const request = [tags?.method, tags?.url].filter(Boolean).join(' ');

  return `Crash report: ${what}${request && ` (${request})`}\n`;
};

/** Nothing leaves the browser. Journeys see what would leave a phone. */
const keep = (report: CrashReport) => {
  const filtered = filter(report);

  standIns.crashReports.push(filtered);
  console.warn(headline(filtered), filtered);
};

export const crashReporter: CrashReporter = {
  start: options => {
    filter = options.filter;
  },
  captureException: (error, context) => {
    const { name, message } = error instanceof Error ? error : { name: undefined, message: String(error) };

    keep({ exception: { values: [{ type: name, value: message }] }, ...toScope(context) });
    // For developers: the browser leads from here to the source.
    console.warn(error);
  },
  captureMessage: (message, context) => keep({ message, ...toScope(context) }),
  setUser: () => {},
};
