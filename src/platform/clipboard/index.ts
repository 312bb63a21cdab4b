import { setImageAsync, setStringAsync } from 'expo-clipboard';

import type { Clipboard } from './contract';

export const clipboard: Clipboard = {
  setText: async text => {
    await setStringAsync(text);
  },
  setImage: base64 => setImageAsync(base64),
};
