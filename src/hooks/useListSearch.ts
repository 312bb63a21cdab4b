import { useDeferredValue, useRef, useState } from 'react';
import type { FlatList } from 'react-native';

import { useDidUpdate } from './useDidUpdate';

/** For a list with a search field: the field answers each key at once, and the list shows what is found from its top. */
export const useListSearch = <Item>() => {
  const list = useRef<FlatList<Item>>(null);
  const [query, setQuery] = useState('');
  const searched = useDeferredValue(query);
  useDidUpdate(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searched]);

  return { list, query, setQuery, searched };
};
