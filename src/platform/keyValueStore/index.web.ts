import { delMany, get, setMany } from 'idb-keyval';

import type { KeyValueStore } from './contract';

export type * from './contract';

export const keyValueStore: KeyValueStore = {
  get: key => get<string>(key),
  setMany: entries => setMany(entries),
  delMany: keys => delMany(keys),
};
