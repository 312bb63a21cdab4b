import { useDeferredValue, useLayoutEffect, useRef, useState } from 'react';
import type { FlatList } from 'react-native';

/** For a list with a search field: the field answers each key at once, and the list shows what is found from its top. */
export const useListSearch = <Item>() => {
  const list = useRef<FlatList<Item>>(null);
  const [query, setQuery] = useState('');
  const searched = useDeferredValue(query);
  // Later, the middle of what is found would show first.
  useLayoutEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [searched]);

  return { list, query, setQuery, searched };
};
