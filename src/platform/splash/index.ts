import { hide, preventAutoHideAsync, setOptions } from 'expo-splash-screen';

import type { Splash } from './contract';

export const splash: Splash = {
  keep: () => {
    setOptions({ fade: true });
    preventAutoHideAsync().catch((error: unknown) =>
      console.warn('The splash screen is gone already', error),
    );
  },
  hide,
};
