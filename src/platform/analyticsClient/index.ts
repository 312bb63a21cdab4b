import {
  CountFlushPolicy,
  createClient,
  type JsonMap,
  TimerFlushPolicy,
  type UserTraits,
} from '@segment/analytics-react-native';

import type { StartAnalyticsClient } from './contract';

export type * from './contract';

export const startAnalyticsClient: StartAnalyticsClient = (writeKey, isDebug) => {
  if (writeKey === '') return undefined;

  const client = createClient({
    writeKey,
    debug: isDebug,
    trackAppLifecycleEvents: false,
    // The queue is sent when it holds five events, and every ten seconds.
    flushPolicies: [new CountFlushPolicy(5), new TimerFlushPolicy(10_000)],
  });

  return {
    screen: (name, properties) => client.screen(name, properties as JsonMap),
    track: (event, properties) => client.track(event, properties as JsonMap),
    identify: (userId, traits) => client.identify(userId, traits as UserTraits),
    reset: () => client.reset(),
  };
};
