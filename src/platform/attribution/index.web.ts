import { referralListeners, standIns } from '../standIns';
import type { Attribution } from './contract';

export const attribution: Attribution = {
  subscribe: listener => {
    const subscription = referralListeners.subscribe(listener);
    const timer = setTimeout(listener, 0, { params: standIns.referralAtStart, error: null });

    return {
      remove: () => {
        clearTimeout(timer);
        subscription.remove();
      },
    };
  },
  firstReferringParams: async () => standIns.firstReferral,
  logEvent: async (event, data) => void standIns.attributionEvents.push({ event, data }),
};
