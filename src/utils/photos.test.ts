import { imageEditor } from '../platform/imageEditor';
import {
  cropIntoSquare,
  getPhotoDimensionsForPhotoCard,
  getPostTypeForImageOrVideo,
  isValidVideoLength,
  smallHexagonCroppedImage,
} from './photos';

jest.mock('react-native', () => ({
  Dimensions: { get: () => ({ width: 390, height: 844 }) },
  Platform: { OS: 'ios' },
}));

it.each([
  [1000, 3000, { width: 240, height: 520 }],
  [1000, 1500, { width: 240, height: 360 }],
  [3000, 1000, { width: 294, height: 98 }],
  [5000, 1000, { width: 294, height: 73.5 }],
  [500, 500, { width: 294, height: 294 }],
])('gives a photo of %i x %i its card', (width, height, expected) => {
  const card = getPhotoDimensionsForPhotoCard(width, height);

  expect(card.width).toBe(expected.width);
  expect(card.height).toBeCloseTo(expected.height);
});

it('classifies picked media', () => {
  expect(['image/png', 'video/mp4'].map(mime => getPostTypeForImageOrVideo({ mime }))).toEqual(['P', 'V']);
  expect(() => getPostTypeForImageOrVideo({ mime: 'text/plain' })).toThrow('Invalid mime type');
  expect([180_000, 180_001, 0, undefined].map(duration => isValidVideoLength({ duration }))).toEqual([
    true,
    false,
    false,
    false,
  ]);
  expect([smallHexagonCroppedImage('a.jpg'), smallHexagonCroppedImage('')]).toEqual([
    'a.jpg_small',
    undefined,
  ]);
});

it.each([
  [300, 500, { x: 0, y: 100, width: 300, height: 300 }],
  [500, 300, { x: 100, y: 0, width: 300, height: 300 }],
])('cuts the middle out of a picture of %i x %i', async (width, height, area) => {
  const crop = jest.spyOn(imageEditor, 'crop').mockResolvedValue('square.jpg');

  await expect(cropIntoSquare({ uri: 'a.jpg', width, height })).resolves.toBe('square.jpg');
  expect(crop).toHaveBeenLastCalledWith('a.jpg', area);
});
