import { referralListeners, standIns } from '../standIns';
import type { Attribution } from './contract';

export type * from './contract';

export const attribution: Attribution = {
  subscribe: listener => {
    const subscription = referralListeners.subscribe(listener);
    let isSubscribed = true;

    queueMicrotask(() => {
      if (isSubscribed) {
        listener({ params: standIns.referralAtStart, error: null, uri: null });
      }
    });

    return {
      remove: () => {
        isSubscribed = false;
        subscription.remove();
      },
    };
  },
  firstReferringParams: async () => standIns.firstReferral,
  logEvent: async (event, data) => void standIns.attributionEvents.push({ event, data }),
};
