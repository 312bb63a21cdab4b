import { useSyncExternalStore } from 'react';

import type { Sketch } from '../utils';

/** What has been begun of a thing, and the way to write on; undefined while nothing is. */
export const useSketch = <Content>(sketch: Sketch<Content>) => {
  const content = useSyncExternalStore(
    listener => sketch.subscribe(listener),
    () => sketch.read(),
  );

  return [content, (next: Content) => sketch.write(next)] as const;
};
