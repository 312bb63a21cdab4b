import { Storage } from 'expo-sqlite/kv-store';

import type { KeyValueStore } from './contract';

export type * from './contract';

export const keyValueStore: KeyValueStore = {
  get: key => Storage.getItem(key),
  setMany: entries => Storage.multiSet(entries),
  delMany: keys => Storage.multiRemove(keys),
};
