import { original } from '@reduxjs/toolkit';

import { maybeUpdateListState, maybeUpdateListStateItem } from '../model/versioning';

type Comparison<Entry> = [
  keyOf: (entry: Entry) => unknown,
  shouldReplace: (stored: Entry, incoming: Entry) => boolean,
];

/** The plain slice behind a draft. Thousands of entries compared through drafts would take seconds. */
export const plain = <Slice extends object>(draft: Slice): Slice => original(draft as object) as Slice;

/**
 * A frozen value is stored as it is; any other would be searched to its depths
 * for drafts, which takes longer than the merge.
 */
const asIs = <Value extends object>(value: Value): Value => Object.freeze(value) as Value;

/** What a reducer returns after a merge; the draft itself means "nothing changed". */
export const ifChanged = <Entry>(draft: Entry[], [changed, merged]: [boolean, Entry[]]): Entry[] =>
  changed ? asIs(merged) : draft;

export const mergeList = <Entry>(draft: Entry[], incoming: Entry[], ...by: Comparison<Entry>): Entry[] =>
  ifChanged(draft, maybeUpdateListState(plain(draft), incoming, ...by));

export const mergeItem = <Entry>(draft: Entry[], incoming: Entry, ...by: Comparison<Entry>): Entry[] =>
  ifChanged(draft, maybeUpdateListStateItem(plain(draft), incoming, ...by));

export const without = <Entry>(draft: Entry[], isDropped: (entry: Entry) => boolean): Entry[] => {
  const stored = plain(draft);
  const kept = stored.filter(entry => !isDropped(entry));

  return kept.length < stored.length ? kept : draft;
};

export const idOf = (entry: { id: number }): number => entry.id;

/** The first entry of each key stays. */
export const uniqueBy = <Entry>(entries: readonly Entry[], keyOf: (entry: Entry) => unknown): Entry[] => {
  const seen = new Set<unknown>();

  return entries.filter(entry => {
    const key = keyOf(entry);
    return !seen.has(key) && seen.add(key);
  });
};
