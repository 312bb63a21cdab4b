import type { Files } from './contract';
import { readFile } from './readFile';

const download = async (url: string) => {
  const response = await fetch(url);

  if (!response.ok) throw new Error(`The download failed with status ${response.status}`);

  return response.blob();
};

/** A file in the cache is a blob that the page keeps. */
export const files: Files = {
  readFile,
  exists: uri => readFile(uri).then(Boolean, () => false),
  readAsBase64: async uri => {
    const bytes = new Uint8Array(await (await readFile(uri)).arrayBuffer());

    return btoa(Array.from(bytes, byte => String.fromCharCode(byte)).join(''));
  },
  downloadToCache: async url => URL.createObjectURL(await download(url)),
  remove: async uri => URL.revokeObjectURL(uri),
};
