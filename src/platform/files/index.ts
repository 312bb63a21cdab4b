import { File, Paths } from 'expo-file-system';

import type { Files } from './contract';
import { readFile } from './readFile';

export const files: Files = {
  readFile,
  exists: async uri => new File(uri).exists,
  readAsBase64: uri => new File(uri).base64(),
  downloadToCache: async (url, extension) => {
    const name = `${Date.now()}-${Math.random().toString(36).slice(2)}.${extension}`;

    return (await File.downloadFileAsync(url, new File(Paths.cache, name))).uri;
  },
  remove: async uri => new File(uri).delete(),
};
