import type { ImageCache } from './contract';

const loaded = new Set<string>();
let queue = Promise.resolve(true);

const load = async (urls: string[]) => {
  for (const url of urls) {
    if (loaded.has(url)) continue;
    try {
      await (await fetch(url, { mode: 'no-cors' })).blob();
      loaded.add(url);
    } catch {
      // It is tried again when it is named again.
    }
  }

  return urls.every(url => loaded.has(url));
};

/** The browser keeps its own cache, which a page cannot clear. */
export const imageCache: ImageCache = {
  // One at a time: a page has six connections, and a whole school's pictures would keep every request waiting.
  prefetch: urls => (queue = queue.then(() => load(urls))),
  clearMemory: async () => {},
  clearDisk: async () => {},
};
