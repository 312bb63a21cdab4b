import { original, type PayloadAction } from '@reduxjs/toolkit';

import { maybeUpdateListState, maybeUpdateListStateItem, type Newest } from '../model/versioning';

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

/**
 * A reducer for what an answer brings. Its action also takes the slice as it was when the answer was
 * asked for, and without it counts as news of this moment.
 */
export const merging = <Slice extends object, Brought>(
  merge: (state: Slice, brought: Brought, before: Slice) => Slice,
) => ({
  prepare: (payload: Brought, before?: Slice) => ({ payload, meta: { before } }),
  reducer: (state: Slice, { payload, meta }: PayloadAction<Brought, string, { before?: Slice }>) =>
    merge(state, payload, meta.before ?? plain(state)),
});

type Merge<Entry> = [keyOf: (entry: Entry) => unknown, choose: Newest<Entry>, before: readonly Entry[]];

export const mergeList = <Entry>(draft: Entry[], incoming: Entry[], ...by: Merge<Entry>): Entry[] =>
  ifChanged(draft, maybeUpdateListState(plain(draft), incoming, ...by));

export const mergeItem = <Entry>(draft: Entry[], incoming: Entry, ...by: Merge<Entry>): Entry[] =>
  ifChanged(draft, maybeUpdateListStateItem(plain(draft), incoming, ...by));

export const mergingList = <Entry>(keyOf: (entry: Entry) => unknown, choose: Newest<Entry>) =>
  merging((state: Entry[], list: Entry[], before) => mergeList(state, list, keyOf, choose, before));

export const mergingItem = <Entry>(keyOf: (entry: Entry) => unknown, choose: Newest<Entry>) =>
  merging((state: Entry[], entry: Entry, before) => mergeItem(state, entry, keyOf, choose, before));

export const without = <Entry>(draft: Entry[], isDropped: (entry: Entry) => boolean): Entry[] => {
  const stored = plain(draft);
  const kept = stored.filter(entry => !isDropped(entry));

  return kept.length < stored.length ? kept : draft;
};
