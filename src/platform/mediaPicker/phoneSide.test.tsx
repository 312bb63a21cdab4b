import { Directory, File, Paths } from 'expo-file-system';
import { Platform } from 'react-native';
import { createVideoThumbnail } from 'react-native-compressor';
import ImagePicker from 'react-native-image-crop-picker';

import { mediaPicker, type MediaPicker } from '.';
import { nativePhone } from '../nativePhone';

jest.mock('react-native-image-crop-picker', () => ({ openCropper: jest.fn(), openPicker: jest.fn() }));
jest.mock('react-native-compressor', () => ({
  createVideoThumbnail: jest.fn(),
  Video: { compress: async () => 'small' },
}));
jest.mock('../nativePhone', () => ({ nativePhone: { clearExternalCache: jest.fn() } }));

const wide = { path: 'big', mime: 'image/jpeg', width: 1920, height: 1080 };

afterEach(() => jest.restoreAllMocks());

it.each([
  ['ios', undefined, [1920, 1080, true]],
  ['android', undefined, [undefined, undefined, true]],
  ['ios', 960, [960, 960, undefined]],
] as const)('tells the cropper of %s the size for a side of %s', async (system, side, expected) => {
  jest.replaceProperty(Platform, 'OS', system);
  await mediaPicker.crop(wide, { side });
  const { width, height, freeStyleCropEnabled } = jest.mocked(ImagePicker.openCropper).mock.lastCall![0];

  expect([width, height, freeStyleCropEnabled]).toEqual(expected);
});

it('compresses photos itself on Android, and has them cut only once they are chosen', async () => {
  jest.resetModules();
  const { openPicker, openCropper } = jest.requireMock<jest.Mocked<typeof ImagePicker>>(
    'react-native-image-crop-picker',
  );
  const { Platform: phone } = jest.requireActual<typeof import('react-native')>('react-native');
  const { imageEditor } = jest.requireActual<typeof import('../imageEditor')>('../imageEditor');
  jest.replaceProperty(phone, 'OS', 'android');
  jest.spyOn(imageEditor, 'fit').mockImplementation(async (uri, ...how) => [uri, ...how].join());
  const { mediaPicker: picker } = jest.requireActual<{ mediaPicker: MediaPicker }>('.');

  await picker.choose('photo', { multiple: true, maxFiles: 30 });
  expect(openPicker.mock.lastCall?.[0]).toMatchObject({ compressImageQuality: 1 });
  expect(await picker.compressPhoto?.({ ...wide, mime: 'image/png' })).toEqual({
    ...wide,
    path: 'big,Infinity,0.8',
  });

  openPicker.mockResolvedValue({ ...wide, path: 'was.heic.jpg' } as never);
  await picker.chooseSquare({ side: 500 });
  expect(openPicker.mock.lastCall?.[0]).not.toHaveProperty('cropping');
  expect(openCropper.mock.lastCall?.[0]).toMatchObject({ path: 'was.heic.jpg', width: 500, height: 500 });
});

it.each([
  ['stands an upright video up', async () => ({ width: 288, height: 512 }), 1080],
  ['leaves a wide one', async () => ({ width: 512, height: 288 }), 1920],
  ['leaves one of which there is no still', () => Promise.reject(new Error('No frame')), 1920],
])('%s', async (_, still, width) => {
  jest.mocked(createVideoThumbnail).mockImplementation(still as never);

  expect(await mediaPicker.compressVideo(wide)).toMatchObject({ path: 'small', width });
});

it('removes its copies, and nothing else that is cached', async () => {
  const folders = ['react-native-image-crop-picker', 'ImageManipulator'].map(
    name => new Directory(Paths.cache, name),
  );
  const files = ['film.mp4', 'picture.png'].map(name => new File(Paths.cache, name));
  for (const entry of [...folders, ...files]) entry.create();
  await mediaPicker.clear();

  expect([...folders, ...files].map(({ exists }) => exists)).toEqual([false, false, false, true]);
  expect(nativePhone?.clearExternalCache).toHaveBeenCalled();
});
