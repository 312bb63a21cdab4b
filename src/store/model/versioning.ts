import type { ListCounters } from '../../types';
import { ObjectUtil } from '../../utils';

// An answer speaks for the moment at which it was asked for, and may arrive after others that know
// more. So every merge also looks at what was stored `before`, at that moment: whatever differs from
// it has changed since, and stays as it is now.

type Versioned = { _nsVersion?: number };
type KeyOf<Entry> = (entry: Entry) => unknown;
/** Gives the copy that wins; the stored object itself unless the incoming one brings news. */
export type Newest<Entry> = (stored: Entry, incoming: Entry, before: Entry | undefined) => Entry;

/** A missing version on either side is never news. */
export const shouldUpdateVersionedItem = (stored: Versioned, incoming: Versioned): boolean =>
  (incoming._nsVersion ?? NaN) > (stored._nsVersion ?? NaN);

/** Of two copies the higher version wins. */
export const newest = <Entry extends Versioned>(stored: Entry, incoming: Entry): Entry =>
  shouldUpdateVersionedItem(stored, incoming) ? incoming : stored;

/** For what may change without a new version: then the copy wins that was stored since the other was asked for. */
export const latest = <Entry extends Versioned>(
  stored: Entry,
  incoming: Entry,
  before: Entry | undefined,
): Entry => {
  if (shouldUpdateVersionedItem(stored, incoming)) return incoming;
  const isLater = stored !== before || shouldUpdateVersionedItem(incoming, stored);

  return isLater || ObjectUtil.isEqual(stored, incoming) ? stored : incoming;
};

/** An entry is nearly always where it was the last time, and then needs no index. */
const makeFinder = <Entry>(entries: readonly Entry[], keyOf: KeyOf<Entry>) => {
  let byKey: Map<unknown, Entry> | undefined;

  return (key: unknown, index: number): Entry | undefined => {
    const neighbour = entries[index];
    if (neighbour !== undefined && keyOf(neighbour) === key) return neighbour;

    return (byKey ??= new Map(entries.map(entry => [keyOf(entry), entry]))).get(key);
  };
};

/**
 * Merges a whole list: it becomes the incoming one, without what went since that was asked for, and
 * with what came since at its end. The flag tells whether anything changed; a mere change of order
 * does not count.
 */
export function maybeUpdateListState<Entry>(
  stored: readonly Entry[],
  incoming: readonly Entry[],
  keyOf: KeyOf<Entry>,
  choose: Newest<Entry>,
  before = stored,
): [changed: boolean, merged: Entry[]] {
  const findStored = makeFinder(stored, keyOf);
  const findBefore = makeFinder(before, keyOf);
  const merged: Entry[] = [];
  let changed = false;

  incoming.forEach((entry, index) => {
    const key = keyOf(entry);
    const current = findStored(key, index);
    const earlier = before === stored ? current : findBefore(key, index);
    if (!current && earlier) return;

    const winner = current ? choose(current, entry, earlier) : entry;
    changed ||= winner !== current;
    merged.push(winner);
  });

  if (before !== stored) {
    const listed = new Set(incoming.map(keyOf));
    const came = stored.filter((entry, index) => {
      const key = keyOf(entry);
      return !listed.has(key) && !findBefore(key, index);
    });
    merged.push(...came);
  }

  return [changed || merged.length < stored.length, merged];
}

/** Merges one record: it replaces its older copy, or is added at the end unless it went since it was asked for. */
export function maybeUpdateListStateItem<Entry>(
  stored: readonly Entry[],
  incoming: Entry,
  keyOf: KeyOf<Entry>,
  choose: Newest<Entry>,
  before = stored,
): [changed: boolean, merged: Entry[]] {
  const key = keyOf(incoming);
  const isSame = (entry: Entry) => keyOf(entry) === key;
  const current = stored.find(isSame);
  const earlier = before === stored ? current : before.find(isSame);

  if (!current) return earlier ? [false, [...stored]] : [true, [...stored, incoming]];
  const winner = choose(current, incoming, earlier);

  return [winner !== current, stored.map(entry => (entry === current ? winner : entry))];
}

/**
 * Runs the update of a list unless a newer version of that list was merged
 * before. An equal version passes; the update itself writes the counter.
 */
export function maybeUpdateVersionedState(
  holder: ListCounters,
  counter: keyof ListCounters,
  incomingVersion: number | undefined,
  update: () => void,
): void {
  const merged = holder[counter];

  if (!merged || (incomingVersion !== undefined && incomingVersion >= merged)) update();
}
