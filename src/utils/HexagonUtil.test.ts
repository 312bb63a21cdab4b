/*
 * Checks outlines and grid measures against figures worked out by hand.
 */
import { HexagonUtil } from './HexagonUtil';

/** The points of a path, rounded. */
const points = (path: string) =>
  path.split('\n').map(command =>
    command
      .split(/[ A-Z]/)
      .at(-1)
      ?.split(',')
      .map(number => Math.round(Number(number) * 1000) / 1000),
  );

it('draws sharp and rounded outlines, shifted where asked', () => {
  // Odd entries are the ends of arcs, which fall on the corners when the radius is 0.
  expect(points(HexagonUtil.descriptionPath(100)).filter((_, index) => index % 2 === 1)).toEqual([
    [75, 86.603],
    [100, 43.301],
    [75, 0],
    [25, 0],
    [0, 43.301],
    [25, 86.603],
  ]);
  expect(points(HexagonUtil.descriptionPath(100, 10, 2, 3)).slice(0, 4)).toEqual([
    [71.226, 89.603],
    [79.887, 84.603],
    [99.113, 51.301],
    [99.113, 41.301],
  ]);
});

it('measures hexagons and their grids', () => {
  expect(HexagonUtil.widthFromHeight(HexagonUtil.heightFromWidth(40))).toBeCloseTo(40);
  // Three cells fill two rows: 200 + 0 + 5 * 3 = 215. Two fill one, plus half a cell: 100 + 50 + 5
  // = 155.
  expect([HexagonUtil.gridHeight(3, 100, 10), HexagonUtil.gridHeight(2, 100, 10)]).toEqual([215, 155]);
  expect(HexagonUtil.gridWidth(4, 100, 10)).toBe(185);
});
