import { standIns } from '../standIns';
import type { PhotoAlbum } from './contract';

export const photoAlbum: PhotoAlbum = {
  save: async (uri, type, album) => void standIns.savedMedia.push({ uri, type, ...(album && { album }) }),
};
