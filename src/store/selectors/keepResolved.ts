/** Records by their ids. */
type Lookup = Readonly<Record<number, unknown>>;

/** A stand-in for the map that notes what is looked up in it. */
const watch = (map: Lookup) => {
  const found = new Map<string | symbol, unknown>();
  let isSearched = false;
  let checked = map;
  /** One that is only looked for counts as well. */
  const noting =
    <Found>(look: (records: Lookup, id: string | symbol) => Found) =>
    (records: Lookup, id: string | symbol) => {
      found.set(id, Reflect.get(records, id));
      return look(records, id);
    };

  return {
    map: new Proxy(map, {
      get: noting<unknown>(Reflect.get),
      has: noting(Reflect.has),
      getOwnPropertyDescriptor: noting(Reflect.getOwnPropertyDescriptor),
      ownKeys: records => {
        isSearched = true;
        return Reflect.ownKeys(records);
      },
    }),
    /** Whether a later map would have given the same answers. */
    agreesWith: (later: Lookup) => {
      if (later === checked) return true;
      if (isSearched) return false;
      for (const [id, record] of found) if (Reflect.get(later, id) !== record) return false;
      checked = later;

      return true;
    },
  };
};

/**
 * Remembers what a function makes of a stored record and of maps of the records that it
 * names. The result stays the same object until the record or one that was looked up changes.
 */
export const keepResolved = <Stored extends object, Maps extends Lookup[], Resolved>(
  resolve: (stored: Stored, ...maps: Maps) => Resolved,
) => {
  const kept = new WeakMap<Stored, { resolved: Resolved; watches: ReturnType<typeof watch>[] }>();

  return (stored: Stored, ...maps: Maps): Resolved => {
    const last = kept.get(stored);
    if (last && maps.every((map, index) => last.watches[index]?.agreesWith(map))) return last.resolved;

    const watches = maps.map(watch);
    const resolved = resolve(stored, ...(watches.map(({ map }) => map) as Maps));
    kept.set(stored, { resolved, watches });

    return resolved;
  };
};
