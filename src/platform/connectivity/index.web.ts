import type { Connectivity } from './contract';

export const connectivity: Connectivity = {
  subscribe: listener => {
    const report = () => listener({ isConnected: navigator.onLine, isInternetReachable: navigator.onLine });

    const timer = setTimeout(report);
    window.addEventListener('online', report);
    window.addEventListener('offline', report);

    return {
      remove: () => {
        clearTimeout(timer);
        window.removeEventListener('online', report);
        window.removeEventListener('offline', report);
      },
    };
  },
};
