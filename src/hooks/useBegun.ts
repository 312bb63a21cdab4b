import { useSyncExternalStore } from 'react';

import { Begun } from '../utils';

/**
 * What has been begun under this name, and the way to write on; undefined while nothing is. Every screen that names
 * the same thing shows the same. `Begun.end` ends it.
 */
export const useBegun = <Content>(name: string) => {
  const content = useSyncExternalStore(
    listener => Begun.subscribe(name, listener),
    () => Begun.read(name),
  );

  return [content as Content | undefined, (next: Content) => Begun.write(name, next)] as const;
};
