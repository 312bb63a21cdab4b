import { createStore, delMany, get, promisifyRequest } from 'idb-keyval';

import type { KeyValueStore } from './contract';

const rows = createStore('keyval-store', 'keyval');

export const keyValueStore: KeyValueStore = {
  get: key => get<string>(key, rows),
  setMany: entries =>
    rows('readwrite', store => {
      entries.forEach(([key, value]) => store.put(value, key));
      // Said outright, it is carried out although the page is being left.
      store.transaction.commit();

      return promisifyRequest(store.transaction);
    }),
  delMany: keys => delMany(keys, rows),
};
