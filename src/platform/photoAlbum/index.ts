import { Album, Asset } from 'expo-media-library';

import type { PhotoAlbum } from './contract';

export const photoAlbum: PhotoAlbum = {
  save: async (uri, _type, albumName) => {
    // With access to chosen photos only, iOS refuses to look for albums but still takes the picture.
    const album = albumName ? await Album.get(albumName).catch(() => undefined) : undefined;

    if (albumName && album === null) await Album.create(albumName, [uri]);
    else await Asset.create(uri, album ?? undefined);
  },
};
