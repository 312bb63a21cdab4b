import { getCellWidth, getGridHeight, getTilePlace, getTileRange } from './gridGeometry';
import { getIdsByJoiningTime, getTileIds } from './tileOrder';

const width = getCellWidth(390);
const height = (Math.sqrt(3) / 2) * width;
const pitch = height + 14.8;

describe('the places of the tiles', () => {
  it('leaves room for the last right tile, which hangs lower', () => {
    expect(width).toBeCloseTo(212.96);
    expect(getGridHeight(4, width)).toBeCloseTo(2 * pitch + height / 1.85 + 32);
    expect(getGridHeight(5, width)).toBeCloseTo(3 * pitch + 32);
  });

  it('lays a right tile over its left one, and both over the next row', () => {
    const [left, right, nextLeft, nextRight] = [0, 1, 2, 3].map(index => getTilePlace(index, width).zIndex);

    expect([right, left, nextRight, nextLeft]).toEqual(
      [left, right, nextLeft, nextRight].sort((a, b) => b! - a!),
    );
  });

  it.each([0, 150, 250, 5000])('mounts every tile that reaches into a screen at %d, and few more', top => {
    const [start, end] = getTileRange({ top, bottom: top + 844 }, width);
    const seen = Array.from({ length: 100 }, (_, index) => index).filter(index => {
      const place = getTilePlace(index, width);
      return place.top + height > top && place.top < top + 844;
    });

    expect(seen.filter(index => index < start || index >= end)).toEqual([]);
    expect(end - start).toBeLessThanOrEqual(seen.length + 3);
  });
});

describe('the order of the tiles', () => {
  const families = [
    { id: 2, familyName: 'Osei', familyMembers: [] },
    { id: 3, familyName: 'Seo', familyMembers: [] },
  ];

  it.each([
    ['a member who may invite', {}, [1, 2, 3, -1, -2, -3]],
    ['an onlooker', { ownId: undefined, canInvite: false }, [2, 3, -2, -3]],
    ['a picture', { hideNonUserTiles: true }, [1, 2, 3]],
    ['a search', { searchValue: 'se' }, [3]],
  ])('for %s', (_, content, ids) => {
    expect(getTileIds({ ownId: 1, families, canInvite: true, ...content })).toEqual(ids);
  });

  it('follows the joining of this community for the uploaded picture, unknown times first', () => {
    const joined = (id: number, joinedTs?: string) => ({
      id,
      directories: [
        { id: 8, joinedTs: `202${id}-01-01T00:00:00Z` },
        { id: 9, joinedTs },
      ],
    });
    const [may, june] = ['2026-05-01T00:00:00Z', '2026-06-01T00:00:00Z'];

    expect(getIdsByJoiningTime([joined(1, june), joined(2, may), joined(3, june), joined(4)], 9)).toEqual([
      4, 2, 1, 3,
    ]);
  });
});
