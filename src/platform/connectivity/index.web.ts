import type { Connectivity } from './contract';

export type * from './contract';

export const connectivity: Connectivity = {
  subscribe: listener => {
    let isSubscribed = true;
    const report = () => {
      if (isSubscribed) {
        listener({ isConnected: navigator.onLine, isInternetReachable: navigator.onLine });
      }
    };

    queueMicrotask(report);
    window.addEventListener('online', report);
    window.addEventListener('offline', report);

    return {
      remove: () => {
        isSubscribed = false;
        window.removeEventListener('online', report);
        window.removeEventListener('offline', report);
      },
    };
  },
};
