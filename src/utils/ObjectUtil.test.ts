/*
 * Checks sorting by several keys, deep equality and the test for plain records.
 */
import { ObjectUtil } from './ObjectUtil';

/**
 * Sorts a copy, because `sort` reorders the array it is called on.
 */
const sorted = (keys: string | string[], records: object[]) => [...records].sort(ObjectUtil.compare(keys));

describe('compare', () => {
  it('puts favourites first, each group by name, whether the flag was ever set or not', () => {
    const records = [
      { name: 'Cleo' },
      { name: 'ben', isFavorite: true },
      { name: 'Ann', isFavorite: false },
      { name: 'Álex' },
      { name: 'Zoe', isFavorite: true },
    ];

    // A missing flag ties with false, so the name decides among Álex, Ann and Cleo. The collator
    // puts "ben" before "Zoe", which plain comparison of character codes would not.
    expect(sorted(['-isFavorite', 'name'], records)).toMatchObject(
      ['ben', 'Zoe', 'Álex', 'Ann', 'Cleo'].map(name => ({ name })),
    );
  });

  it('reads nested fields and puts what is unknown last in both directions', () => {
    const [old, recent, none] = [{ chat: { key: '2024-01-02' } }, { chat: { key: '2025-01-01' } }, {}];

    expect(sorted('chat.key', [none, recent, old])).toEqual([old, recent, none]);
    expect(sorted('-chat.key', [none, old, recent])).toEqual([recent, old, none]);
  });
});

// The pair with `a` and `b` both undefined has equal key counts and equal values when read; only
// the check for an own key tells them apart.
it.each([
  [[1, [2]], [1, [2]], true],
  [[1, 2], [2, 1], false],
  [{ a: { b: [1] } }, { a: { b: [1] } }, true],
  [{ a: undefined }, { b: undefined }, false],
  [{ a: 1 }, { a: 1, b: undefined }, false],
  [{}, [], false],
  [null, undefined, false],
])('isEqual of %j and %j is %s', (first, second, expected) => {
  expect(ObjectUtil.isEqual(first, second)).toBe(expected);
});

it('knows a plain record from everything else', () => {
  class Chat {}
  const others = [null, undefined, [1], new Date(), new Chat(), 'text', 1];

  // An object without a prototype counts as plain, while a `Chat` has one more prototype in its
  // chain than a literal.
  expect([{}, JSON.parse('{"a":1}'), Object.create(null)].every(ObjectUtil.isPlainObject)).toBe(true);
  expect(others.filter(ObjectUtil.isPlainObject)).toEqual([]);
  expect([ObjectUtil.validObject({}), ObjectUtil.validObject({ a: 1 })]).toEqual([false, true]);
});
