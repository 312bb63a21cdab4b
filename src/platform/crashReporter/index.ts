import * as Sentry from '@sentry/react-native';

import type { CrashContext, CrashReporter } from './contract';

const toScope = ({ level, tags, user, ...extra }: CrashContext = {}) => ({ level, tags, user, extra });

export const crashReporter: CrashReporter = {
  start: ({ dsn, environment }) => Sentry.init({ dsn, environment, enabled: dsn !== '' }),
  captureException: (error, context) => {
    Sentry.captureException(error, toScope(context));
  },
  captureMessage: (message, context) => {
    Sentry.captureMessage(message, toScope(context));
  },
  setUser: user => Sentry.setUser(user),
};
