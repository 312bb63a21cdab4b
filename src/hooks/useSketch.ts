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

/** What was stored when the first save without an answer went out; undefined while every save has one. */
export const useStoredBefore = <Content>(sketch: Sketch<Content>) =>
  useSyncExternalStore(
    listener => sketch.subscribe(listener),
    () => sketch.storedBefore(),
  );

/**
 * Whether the last press may have done what it asked for although no answer came. Its button then stays, even where
 * nothing looks changed any more: the parent still waits for the form to close, or has changed her mind.
 */
export const useIsUnanswered = (sketch: Sketch | undefined) =>
  useSyncExternalStore(
    listener => sketch?.subscribe(listener) ?? (() => undefined),
    () => !!sketch?.isUnanswered(),
  );
