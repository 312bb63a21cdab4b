import { Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { createVideoThumbnail, Video } from 'react-native-compressor';
import ImagePicker, { type CommonOptions } from 'react-native-image-crop-picker';

import { imageEditor } from '../imageEditor';
import { nativePhone } from '../nativePhone';
import { JPEG_QUALITY, type CropOptions, type MediaPicker, type Medium } from './contract';

export type * from './contract';

const smartAlbums: CommonOptions['smartAlbums'] = [
  'PhotoStream',
  'Generic',
  'Panoramas',
  'Favorites',
  'Timelapses',
  'RecentlyAdded',
  'Bursts',
  'UserLibrary',
  'SelfPortraits',
  'Screenshots',
  'DepthEffect',
  'LivePhotos',
  'Animated',
  'LongExposure',
];

const kinds = {
  photo: { mediaType: 'photo', forceJpg: true, compressImageQuality: JPEG_QUALITY },
  video: { mediaType: 'video', compressVideoPreset: 'Passthrough' },
} as const;

const cropper = ({ side, chooseText }: CropOptions) => ({
  ...kinds.photo,
  showCropFrame: false,
  showCropGuidelines: false,
  ...(chooseText && { cropperChooseText: chooseText }),
  ...(side ? { width: side, height: side } : { freeStyleCropEnabled: true }),
});

/** iOS tells a video's size without its rotation, so that an upright one seems to lie on its side. */
const sizeAsSeen = async ({ path, width, height }: Medium) => {
  // A video without a still can be sent all the same.
  const still = Platform.OS === 'ios' ? await createVideoThumbnail(path).catch(() => undefined) : undefined;
  const isTurned = still && still.width > still.height !== width > height;

  return isTurned ? { width: height, height: width } : { width, height };
};

const isAndroid = Platform.OS === 'android';

/** In the cache: the folders of the picker and of the image editor, and what the compressor makes. */
const copies = /^(react-native-image-crop-picker|ImageManipulator)$|\.mp4$/;

export const mediaPicker: MediaPicker = {
  capture: (kind, { useFrontCamera }) => ImagePicker.openCamera({ ...kinds[kind], useFrontCamera }),

  choose: async (kind, { multiple, maxFiles }) => {
    const picked: Medium | Medium[] = await ImagePicker.openPicker({
      ...kinds[kind],
      multiple,
      maxFiles,
      smartAlbums,
      // Android's library compresses them while the whole screen stands still, for seconds if there are several.
      ...(isAndroid && { compressImageQuality: 1 }),
    });

    return [picked].flat();
  },

  // Android's cropper shows HEIC and WebP, but cuts neither. Handed over uncut, they become a JPEG.
  chooseSquare: isAndroid
    ? async options => mediaPicker.crop(await ImagePicker.openPicker({ mediaType: 'photo' }), options)
    : options => ImagePicker.openPicker({ ...cropper(options), cropping: true, smartAlbums }),

  crop: ({ path, width, height }, options) =>
    ImagePicker.openCropper({
      path,
      // Without a size iOS shrinks a free crop to 200 pixels; with one Android stretches it to that size.
      ...(Platform.OS === 'ios' && { width, height }),
      ...cropper(options),
    }),

  compressPhoto: isAndroid
    ? async photo => ({
        ...photo,
        path: await imageEditor.fit(photo.path, Infinity, JPEG_QUALITY),
        mime: 'image/jpeg',
      })
    : undefined,

  compressVideo: async video => ({
    ...video,
    ...(await sizeAsSeen(video)),
    path: await Video.compress(video.path, { compressionMethod: 'auto' }),
  }),

  clear: async () => {
    for (const entry of Paths.cache.list()) {
      if (copies.test(entry.name)) entry.delete();
    }
    // What Android's camera has taken.
    await nativePhone?.clearExternalCache?.();
  },

  isCancellation: error => error instanceof Object && 'code' in error && error.code === 'E_PICKER_CANCELLED',
};
