import { deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';

import type { SecureEntry, SecureStore } from './contract';

const KEY = 'entry';

export const secureStore: SecureStore = {
  set: entry => setItemAsync(KEY, JSON.stringify(entry)),
  get: async () => {
    const stored = await getItemAsync(KEY);

    return stored === null ? null : (JSON.parse(stored) as SecureEntry);
  },
  reset: () => deleteItemAsync(KEY),
};
