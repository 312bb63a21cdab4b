import { Image } from 'expo-image';

import type { ImageCache } from './contract';

export const imageCache: ImageCache = {
  prefetch: urls => Image.prefetch(urls, 'disk'),
  clearMemory: async () => {
    await Image.clearMemoryCache();
  },
  clearDisk: async () => {
    await Image.clearDiskCache();
  },
};
