import * as Sentry from '@sentry/react-native';

import type { CrashReporter } from './contract';
import { toScope } from './toScope';

export type * from './contract';

/**
 * An iPhone would note by itself the queries of requests and the titles of alerts, and a crash of native code takes
 * such notes along past the filter. The library's types lack these options, which it hands to its native side.
 */
const withoutNotesOfItsOwn = { enableNetworkBreadcrumbs: false, enableAutoBreadcrumbTracking: false };

export const crashReporter: CrashReporter = {
  start: ({ dsn, environment, filter }) =>
    Sentry.init({
      dsn,
      environment,
      enabled: dsn !== '',
      beforeSend: event => filter(event),
      // The native side keeps a copy of each for its own reports.
      beforeBreadcrumb: breadcrumb => filter({ breadcrumbs: [breadcrumb] }).breadcrumbs[0] ?? null,
      ...withoutNotesOfItsOwn,
    }),
  captureException: (error, context) => {
    Sentry.captureException(error, toScope(context));
  },
  captureMessage: (message, context) => {
    Sentry.captureMessage(message, toScope(context));
  },
  setUser: user => Sentry.setUser(user),
};
