import type { ImageCache } from './contract';

export type * from './contract';

const load = async (url: string) => {
  const image = new Image();
  image.src = url;
  await image.decode();
};

/** The browser keeps its own cache, which a page cannot clear. */
export const imageCache: ImageCache = {
  prefetch: async urls => {
    const results = await Promise.allSettled(urls.map(load));

    return results.every(({ status }) => status === 'fulfilled');
  },
  clearMemory: async () => {},
  clearDisk: async () => {},
};
