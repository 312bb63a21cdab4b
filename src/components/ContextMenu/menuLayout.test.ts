import { DeviceConstants } from '../../constants';
import { MENU_WIDTH } from './constants';
import {
  calculateMenuHeight,
  getTransformOrigin,
  leftOrRight,
  menuAnimationAnchor,
  type Anchor,
} from './menuLayout';

it.each([
  [1, 0, 42],
  [2, 0, 85],
  [5, 0, 214],
  [5, 1, 222],
])('%i entries, %i of them with a separator, take %i points', (items, separators, height) => {
  expect(calculateMenuHeight(items, separators)).toBe(height);
});

it.each<[Anchor, number, number, number, number]>([
  ['top-right', MENU_WIDTH / 2, -42.5, -MENU_WIDTH / 2, 42.5],
  ['top-left', -MENU_WIDTH / 2, -42.5, MENU_WIDTH / 2, 42.5],
  ['top-center', 300, -42.5, 0, 42.5],
])('a menu grows out of its %s corner', (anchor, beginX, beginY, endX, endY) => {
  expect(menuAnimationAnchor(anchor, 300, 2, 0)).toEqual({
    beginningTransformations: { translateX: beginX, translateY: beginY },
    endingTransformations: { translateX: endX, translateY: endY },
  });
});

it.each([
  ['top-left', -11, 0],
  ['top-center', -10, (200 - MENU_WIDTH) / 2],
  ['top-right', 11, 200 - MENU_WIDTH],
])('finds %s for what stands %i points beside the middle', (anchor, offset, start) => {
  const rect = { x: DeviceConstants.SCREEN_WIDTH / 2 - 100 + offset, y: 0, width: 200, height: 50 };

  expect([getTransformOrigin(rect), leftOrRight(rect)]).toEqual([anchor, start]);
});
