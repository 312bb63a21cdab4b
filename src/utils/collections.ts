export const idOf = (entry: { id: number }): number => entry.id;

export const indexById = <Entry extends { id: number }>(
  entries: readonly Entry[],
): Readonly<Record<number, Entry | undefined>> => Object.fromEntries(entries.map(entry => [entry.id, entry]));

/** Each group keeps the order of the list. */
export const groupBy = <Entry, Key>(
  entries: readonly Entry[],
  keyOf: (entry: Entry) => Key,
): ReadonlyMap<Key, readonly Entry[]> => {
  const groups = new Map<Key, Entry[]>();
  for (const entry of entries) {
    const key = keyOf(entry);
    const group = groups.get(key);
    if (group) group.push(entry);
    else groups.set(key, [entry]);
  }

  return groups;
};

/** The first entry of each key stays. */
export const uniqueBy = <Entry>(entries: readonly Entry[], keyOf: (entry: Entry) => unknown): Entry[] => {
  const seen = new Set<unknown>();

  return entries.filter(entry => {
    const key = keyOf(entry);
    return !seen.has(key) && seen.add(key);
  });
};
