/*
 * Checks memoizing, the fitting of sizes and the mixing of colours by calling the helpers on small
 * fixed inputs.
 */
import { ColorUtil } from './ColorUtil';
import { CommonUtil } from './CommonUtil';

it('memoizes by all arguments', () => {
  const add = jest.fn((first: number, second: number) => first + second);
  const memoized = CommonUtil.memoize(add);

  // The second call finds the key "1-2" and leaves `add` alone; "2-2" is new, which makes two
  // runs.
  expect([memoized(1, 2), memoized(1, 2), memoized(2, 2)]).toEqual([3, 3, 4]);
  expect(add).toHaveBeenCalledTimes(2);
});

it('grows a size to the shape of a box', () => {
  // The box has the ratio 2 and the size 1, so the width stays and the height becomes 50 * 2.
  expect(CommonUtil.sizeThatFills({ width: 100, height: 200 }, { width: 50, height: 50 })).toEqual({
    width: 50,
    height: 100,
  });
  expect(CommonUtil.sizeThatFills({ width: 200, height: 100 }, { width: 50, height: 50 })).toEqual({
    width: 100,
    height: 50,
  });
});

it('reads and mixes colours', () => {
  expect([ColorUtil.hexToRGB('#FFA500'), ColorUtil.hexToRGB('#fff')]).toEqual([
    { r: 255, g: 165, b: 0 },
    null,
  ]);
  expect([0.5, 1.5].map(fraction => ColorUtil.interpolateHex('#000000', '#ffffff', fraction))).toEqual([
    '#7f7f7f',
    '#ffffff',
  ]);
  expect(ColorUtil.interpolateHex('#000000', 'red', 0.5)).toBeNull();
});
