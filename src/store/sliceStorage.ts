import type { KeyValueStore } from '../platform/keyValueStore';

type Slices = Record<string, unknown>;

/**
 * Keeps every slice in a row of its own, so that a letter typed into a small
 * one does not write megabytes. The row of the record itself lists the others.
 */
export const sliceStorage = (rows: KeyValueStore) => {
  /** What the rows hold, by the very objects they were written from. */
  let written: Slices = {};
  let lastWrite: Promise<void> = Promise.resolve();

  const rowOf = (key: string, slice: string) => `${key}/${slice}`;

  return {
    async getItem(key: string): Promise<Slices | undefined> {
      const head: unknown = JSON.parse((await rows.get(key)) ?? '[]');
      // Older versions kept one record with a text for each slice.
      if (!Array.isArray(head)) {
        return Object.fromEntries(
          Object.entries(head as Record<string, string>).map(([slice, text]) => [slice, JSON.parse(text)]),
        );
      }

      const slices = await Promise.all(
        head.map(async (slice: string) => [slice, JSON.parse((await rows.get(rowOf(key, slice))) ?? '')]),
      );
      written = Object.fromEntries(slices);

      return head.length > 0 ? { ...written } : undefined;
    },

    setItem(key: string, state: Slices): Promise<void> {
      // The caller goes on changing its record.
      const slices = { ...state };
      const names = Object.keys(slices);
      const changed = names.filter(slice => written[slice] !== slices[slice]);
      const dropped = Object.keys(written).filter(slice => !(slice in slices));
      const entries = changed.map((slice): [string, string] => [
        rowOf(key, slice),
        JSON.stringify(slices[slice]),
      ]);
      written = slices;

      const write = async () => {
        try {
          await rows.setMany([...entries, [key, JSON.stringify(names)]]);
          if (dropped.length > 0) await rows.delMany(dropped.map(slice => rowOf(key, slice)));
        } catch (error) {
          // A full storage, say. These slices count as unwritten, whether or not they change again.
          written = Object.fromEntries(
            Object.entries(written).filter(
              ([slice, value]) => !changed.includes(slice) || value !== slices[slice],
            ),
          );
          throw error;
        }
      };
      // One after the other, or an older state could come to lie over a newer one.
      lastWrite = lastWrite.then(write, write);

      return lastWrite;
    },

    async removeItem(key: string): Promise<void> {
      const slices = Object.keys(written);
      written = {};
      await rows.delMany([key, ...slices.map(slice => rowOf(key, slice))]);
    },
  };
};
