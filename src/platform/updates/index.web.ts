import type { Updates } from './contract';

export type * from './contract';

/** A reload of the page brings the newest version. */
export const updates: Updates = {
  check: async () => null,
  sync: ({ onStatus }) => {
    let isSubscribed = true;

    queueMicrotask(() => {
      if (isSubscribed) {
        onStatus('up-to-date');
      }
    });

    return {
      remove: () => {
        isSubscribed = false;
      },
    };
  },
  metadata: async () => null,
};
