import { Image } from 'expo-image';
import { Platform } from 'react-native';

import type { ImageCache } from './contract';

const loaded = new Set<string>();

/** On iOS a prefetch passes the cache by, and would download again what lies in it. */
const isCached = async (url: string) =>
  Platform.OS === 'ios' && (await Image.getCachePathAsync(url)) !== null;

const load = async (url: string) => {
  if (loaded.has(url)) return true;
  const hasCome = (await isCached(url)) || (await Image.prefetch(url, 'disk'));
  if (hasCome) loaded.add(url);

  return hasCome;
};

export const imageCache: ImageCache = {
  prefetch: async urls => (await Promise.all(urls.map(load))).every(Boolean),
  clearMemory: async () => {
    await Image.clearMemoryCache();
  },
  clearDisk: async () => {
    await Image.clearDiskCache();
    loaded.clear();
  },
};
