import type { SecureEntry, SecureStore } from './contract';

const KEY = 'secure-entry';

/** Not secure: the browser build is for development only. */
export const secureStore: SecureStore = {
  set: async entry => localStorage.setItem(KEY, JSON.stringify(entry)),
  get: async () => {
    const stored = localStorage.getItem(KEY);

    return stored === null ? null : (JSON.parse(stored) as SecureEntry);
  },
  reset: async () => localStorage.removeItem(KEY),
};
