import { secureStore } from '../platform/secureStore';

const account = 'tandrel';

/** Keeps the access token over restarts. Every failure of the store reaches the caller. */
export const KeychainService = {
  setAccessToken: async (token?: string | null): Promise<void> => {
    if (token) {
      await secureStore.set({ account, password: token });
    }
  },

  getAccessToken: async (): Promise<string | null> => {
    const entry = await secureStore.get();

    return entry?.account === account ? entry.password : null;
  },

  removeAccessToken: (): Promise<void> => secureStore.reset(),
};
