import { shallowEqual } from 'react-redux';

import type { KeyValueStore } from '../platform/keyValueStore';

type Slices = Record<string, unknown>;
/** By the names of the rows: "user", and for a list "friends", "friends/1", "friends/2" and so on. */
type Rows = Map<string, unknown>;

/** Few where records are big, so that a row stays small; many where they are small, so that a start reads few rows. */
const recordsInRow: Readonly<Record<string, number | undefined>> = { groupChats: 4, friends: 10 };
const DEFAULT_RECORDS_IN_ROW = 100;

const toRows = (slices: Slices): Rows => {
  const rows: Rows = new Map();
  for (const [name, slice] of Object.entries(slices)) {
    if (!Array.isArray(slice)) {
      rows.set(name, slice);
      continue;
    }

    const length = recordsInRow[name] ?? DEFAULT_RECORDS_IN_ROW;
    rows.set(name, slice.slice(0, length));
    for (let row = 1; row * length < slice.length; row += 1) {
      rows.set(`${name}/${row}`, slice.slice(row * length, (row + 1) * length));
    }
  }

  return rows;
};

const toSlices = (rows: Rows): Slices => {
  const slices: Slices = {};
  for (const [row, content] of rows) {
    const [name = row] = row.split('/');
    const before = slices[name];
    slices[name] = Array.isArray(before) ? before.concat(content) : content;
  }

  return slices;
};

/**
 * Keeps every slice in a row of its own and a long list in several, so that a new
 * post does not write megabytes. The row of the record itself lists the others.
 */
export const sliceStorage = (device: KeyValueStore) => {
  /** What the device holds, by the very objects that it was written from. */
  let written: Rows = new Map();
  let lastWrite: Promise<void> = Promise.resolve();

  const write = async (key: string, rows: Rows) => {
    const entries = [...rows]
      .filter(([row, content]) => !shallowEqual(written.get(row), content))
      .map(([row, content]): [string, string] => [`${key}/${row}`, JSON.stringify(content)]);
    const names = [...rows.keys()];
    if (!shallowEqual(names, [...written.keys()])) entries.push([key, JSON.stringify(names)]);
    const dropped = [...written.keys()].filter(row => !rows.has(row)).map(row => `${key}/${row}`);

    // Emptied along with the rest: should the app end before they are deleted, nothing of a former user stays.
    for (const row of dropped) entries.push([row, '']);
    if (entries.length > 0) await device.setMany(entries);
    // Not before: what a full storage has refused is written with the next change.
    written = rows;
    if (dropped.length > 0) await device.delMany(dropped);
  };

  const setItem = (key: string, slices: Slices): Promise<void> => {
    const rows = toRows(slices);
    const next = () => write(key, rows);
    // One after the other, or an older state could come to lie over a newer one.
    lastWrite = lastWrite.then(next, next);

    return lastWrite;
  };

  return {
    async getItem(key: string): Promise<Slices | undefined> {
      const head: string[] | Record<string, string> = JSON.parse((await device.get(key)) ?? '[]');
      // Older versions kept one record with a text for each slice.
      if (!Array.isArray(head)) {
        return Object.fromEntries(Object.entries(head).map(([slice, text]) => [slice, JSON.parse(text)]));
      }

      const texts = await Promise.all(head.map(row => device.get(`${key}/${row}`)));
      written = new Map(head.map((row, index) => [row, JSON.parse(texts[index] ?? '')]));

      return head.length > 0 ? toSlices(written) : undefined;
    },

    setItem,

    removeItem: (key: string): Promise<void> => setItem(key, {}),
  };
};
