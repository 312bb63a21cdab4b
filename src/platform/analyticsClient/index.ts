import {
  CountFlushPolicy,
  createClient,
  type JsonMap,
  TimerFlushPolicy,
  type UserTraits,
} from '@segment/analytics-react-native';

import type { AnalyticsClient, StartAnalyticsClient } from './contract';

export type * from './contract';

const silentClient: AnalyticsClient = {
  screen: async () => {},
  track: async () => {},
  identify: async () => {},
  reset: async () => {},
};

export const startAnalyticsClient: StartAnalyticsClient = ({
  writeKey,
  isDebug,
  flushAt,
  flushIntervalMs,
}) => {
  if (writeKey === '') {
    return silentClient;
  }

  const client = createClient({
    writeKey,
    debug: isDebug,
    trackAppLifecycleEvents: false,
    flushPolicies: [new CountFlushPolicy(flushAt), new TimerFlushPolicy(flushIntervalMs)],
  });

  return {
    screen: (name, properties) => client.screen(name, properties as JsonMap),
    track: (event, properties) => client.track(event, properties as JsonMap),
    identify: (userId, traits) => client.identify(userId, traits as UserTraits),
    reset: () => client.reset(),
  };
};
