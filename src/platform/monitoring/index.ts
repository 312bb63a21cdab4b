import { CoreConfiguration, DdLogs, DdSdkReactNative, TrackingConsent } from '@datadog/mobile-react-native';

import type { Monitoring } from './contract';

let isStarted = false;

/** Without a client token it stays off, and every call completes without a trace. */
export const monitoring: Monitoring = {
  start: async ({ clientToken, environment, applicationId }) => {
    if (clientToken === '') return;

    await DdSdkReactNative.initialize(
      new CoreConfiguration(clientToken, environment, TrackingConsent.GRANTED, {
        rumConfiguration: {
          applicationId,
          trackInteractions: false,
          trackResources: false,
          trackErrors: false,
        },
      }),
    );
    isStarted = true;
  },
  setAttributes: async attributes => {
    if (isStarted) {
      await DdSdkReactNative.addAttributes(attributes);
    }
  },
  setUser: async ({ id }) => {
    if (!isStarted) return;

    await (id === undefined
      ? DdSdkReactNative.clearUserInfo()
      : DdSdkReactNative.setUserInfo({ id: String(id) }));
  },
  log: async (message, context) => {
    if (isStarted) {
      await DdLogs.debug(message, context);
    }
  },
};
