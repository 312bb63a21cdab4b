import { useId, useLayoutEffect, useSyncExternalStore } from 'react';

import { createListeners } from '../../platform/listeners';

/** Gives a hook that tells whether, of all that use it and are still there, its caller came last. */
export const createUseIsLatest = () => {
  const changes = createListeners<void>();
  let ids: readonly string[] = [];

  const setIds = (changed: readonly string[]) => {
    ids = changed;
    changes.notify();
  };

  return function useIsLatest(): boolean {
    const id = useId();

    useLayoutEffect(() => {
      setIds([...ids, id]);
      return () => setIds(ids.filter(other => other !== id));
    }, [id]);

    return useSyncExternalStore(
      redraw => changes.subscribe(redraw).remove,
      () => ids.at(-1) === id,
    );
  };
};
