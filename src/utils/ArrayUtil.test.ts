import { ArrayUtil } from './ArrayUtil';

it.each([
  ['c', 0, 'cabd'],
  ['a', 3, 'bcda'],
  ['a', 9, 'bcda'],
  ['x', 0, 'abcd'],
])('moves %s to %i', (wanted, index, expected) => {
  expect(ArrayUtil.rearrange([...'abcd'], item => item === wanted, index).join('')).toBe(expected);
});

it('makes ranges and names people', () => {
  expect([ArrayUtil.range(-2, 2), ArrayUtil.range(0, 0)]).toEqual([[-2, -1, 0, 1, 2], [0]]);
  expect([[], ['Ann'], ['Ann', 'Ben'], ['Ann', 'Ben', 'Cleo']].map(ArrayUtil.combineNames)).toEqual([
    '',
    'Ann',
    'Ann and Ben',
    'Ann, Ben and Cleo',
  ]);
});

it('runs one item after the other and stops at a rejection', async () => {
  const events: string[] = [];
  const run = async (item: string) => {
    events.push(`${item} starts`);
    await Promise.resolve();
    if (item === 'b') throw new Error('b fails');
    events.push(`${item} ends`);
  };

  await expect(ArrayUtil.syncForEach(['a', 'b', 'c'], run)).rejects.toThrow('b fails');
  expect(events).toEqual(['a starts', 'a ends', 'b starts']);
  await expect(ArrayUtil.asyncReduce([1, 2], async (sum, item) => [...sum, item], [0])).resolves.toEqual([
    0, 1, 2,
  ]);
});
