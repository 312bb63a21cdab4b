import type { Updates } from './contract';

/** A reload of the page brings the newest version. */
export const updates: Updates = {
  check: async () => null,
  sync: ({ onStatus }) => {
    const timer = setTimeout(onStatus, 0, 'up-to-date');

    return { remove: () => clearTimeout(timer) };
  },
  metadata: async () => null,
  restart: async () => globalThis.location.reload(),
};
