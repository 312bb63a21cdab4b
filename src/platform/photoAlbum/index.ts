import { Asset } from 'expo-media-library';

import type { PhotoAlbum } from './contract';

export type * from './contract';

export const photoAlbum: PhotoAlbum = {
  save: async uri => {
    await Asset.create(uri);
  },
};
