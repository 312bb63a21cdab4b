import { Environment } from '../config';
import { settings } from '../config/settings';
import { AppConstants, DeviceConstants, EPostType } from '../constants';
import { clipboard } from '../platform/clipboard';
import { files } from '../platform/files';
import { imageCache } from '../platform/imageCache';
import { imageEditor } from '../platform/imageEditor';
import { Theme } from '../theme';
import type { Size } from './CommonUtil';

export enum EPhotoOrientation {
  SQUARE = 0,
  LANDSCAPE = 1,
  PORTRAIT = 2,
}

export const getPhotoOrientation = (width: number, height: number) => {
  if (width === height) return EPhotoOrientation.SQUARE;
  return width > height ? EPhotoOrientation.LANDSCAPE : EPhotoOrientation.PORTRAIT;
};

const clamp = (value: number, lowest: number, highest: number) => Math.min(Math.max(value, lowest), highest);

/** The size of a photo's card in a chat. */
export const getPhotoDimensionsForPhotoCard = (width: number, height: number): Size => {
  const ratio = width / height;
  const fullWidth = DeviceConstants.SCREEN_WIDTH - Theme.spacing(12);

  switch (getPhotoOrientation(width, height)) {
    case EPhotoOrientation.PORTRAIT: {
      const cardWidth = Theme.spacing(30);
      return { width: cardWidth, height: clamp(cardWidth / ratio, cardWidth, Theme.spacing(65)) };
    }
    case EPhotoOrientation.LANDSCAPE:
      return { width: fullWidth, height: clamp(fullWidth / ratio, fullWidth / 4, fullWidth) };
    default:
      return { width: fullWidth, height: fullWidth };
  }
};

/** Beside each photo of a person the backend keeps a small copy, cut to the hexagon. */
export const smallHexagonCroppedImage = (url?: string | null) => (url ? `${url}_small` : undefined);

export const getPostTypeForImageOrVideo = ({ mime }: { mime: string }) => {
  if (mime.includes('image')) return EPostType.PHOTO;
  if (mime.includes('video')) return EPostType.VIDEO;
  throw new Error('Invalid mime type');
};

/** A video of unknown length is not accepted. */
export const isValidVideoLength = ({ duration }: { duration?: number | null }) =>
  Boolean(duration) && Number(duration) <= AppConstants.MAX_VIDEO_DURATION_MS;

/** The address of a new picture: the largest square in the middle of this one. */
export const cropIntoSquare = ({ uri, width, height }: Size & { uri: string }) => {
  const side = Math.min(width, height);
  const area = { x: (width - side) / 2, y: (height - side) / 2, width: side, height: side };
  return imageEditor.crop(uri, area);
};

/** Puts the picture itself on the clipboard, not its address. */
export const copyPhoto = async (url: string) => {
  const copy = await files.downloadToCache(url, 'jpg');
  await clipboard.setImage(await files.readAsBase64(copy));
  await files.remove(copy);
};

export const preloadPhoto = (fileName: string, folder: string) =>
  imageCache.prefetch([`${Environment.select(settings.mediaAddresses)}/${folder}/${fileName}`]);
