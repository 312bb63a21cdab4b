import type { Availability } from '../../types';
import { makeAvailability } from '../testing/factories';
import {
  maybeUpdateListState,
  maybeUpdateListStateItem,
  maybeUpdateVersionedState,
  newest,
} from './versioning';

const idOf = ({ id }: { id: number }) => id;
const stored = [
  makeAvailability({ id: 1, _nsVersion: 5 }),
  makeAvailability({ id: 2, _nsVersion: 5 }),
  makeAvailability({ id: 3, _nsVersion: 5 }),
];
const [one, two, three] = stored as [Availability, Availability, Availability];
const copyOf = (id: number, _nsVersion = 5) => makeAvailability({ id, _nsVersion });

describe('a whole list', () => {
  const newer = copyOf(2, 6);
  const added = copyOf(4, 1);
  const unversioned = { ...copyOf(2), _nsVersion: undefined as unknown as number };

  it.each([
    [
      'the same entries in another order',
      [copyOf(3), copyOf(1), copyOf(2)],
      stored,
      false,
      [three, one, two],
    ],
    ['a newer entry', [copyOf(1), newer, copyOf(3)], stored, true, [one, newer, three]],
    ['an older entry', [copyOf(1), copyOf(2, 4), copyOf(3)], stored, false, stored],
    ['an entry without a version', [copyOf(1), unversioned, copyOf(3)], stored, false, stored],
    ['one more entry', [added, copyOf(1), copyOf(2), copyOf(3)], stored, true, [added, one, two, three]],
    ['one entry less', [copyOf(1), copyOf(3)], stored, true, [one, three]],
    ['nothing', [], stored, true, []],
    ['what does not know of a newcomer', [copyOf(1), copyOf(2)], [one, two], false, stored],
    ['what does not know that an entry went', [copyOf(4, 9), copyOf(1)], [one, added], false, stored],
    [
      'one entry less, which has changed since',
      [copyOf(1), copyOf(3)],
      [one, copyOf(2, 4), three],
      true,
      [one, three],
    ],
  ])('merges %s', (_, incoming, before, changed, expected) => {
    const [hasChanged, merged] = maybeUpdateListState(stored, incoming, idOf, newest, before);

    expect(hasChanged).toBe(changed);
    expect(merged.length).toBe(expected.length);
    // The very objects, so that nothing redraws on old news.
    merged.forEach((entry, index) => expect(entry).toBe(expected[index]));
  });
});

it('merges one record: replaced by a newer one, kept against an older one, added when unknown', () => {
  const merge = (incoming: Availability, before = stored) =>
    maybeUpdateListStateItem(stored, incoming, idOf, newest, before);
  const newer = copyOf(2, 6);
  const added = copyOf(4, 0);

  expect(merge(newer)).toEqual([true, [one, newer, three]]);
  expect(merge(copyOf(2, 5))[0]).toBe(false);
  expect(merge(added)).toEqual([true, [...stored, added]]);
  expect(merge(copyOf(4, 9), [...stored, added])).toEqual([false, stored]);
});

it.each([
  [7, 8, true],
  [7, 7, true],
  [7, 6, false],
  [7, undefined, false],
  [undefined, 1, true],
  [0, undefined, true],
])('with counter %s and incoming version %s the list update runs: %s', (counter, incoming, runs) => {
  const update = jest.fn();
  maybeUpdateVersionedState({ fyiNsVersion: counter }, 'fyiNsVersion', incoming, update);

  expect(update).toHaveBeenCalledTimes(runs ? 1 : 0);
});
