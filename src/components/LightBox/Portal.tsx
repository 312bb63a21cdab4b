import { Fragment, useId, useLayoutEffect, useSyncExternalStore, type ReactNode } from 'react';

import { createListeners } from '../../platform/listeners';
import { Covered } from '../Reach';

type Layer = { id: string; content: ReactNode };

let layers: readonly Layer[] = [];
const changes = createListeners<void>();

const setLayers = (changed: readonly Layer[]) => {
  layers = changed;
  changes.notify();
};

const put = (layer: Layer) =>
  setLayers(
    layers.some(({ id }) => id === layer.id)
      ? layers.map(known => (known.id === layer.id ? layer : known))
      : [...layers, layer],
  );

const remove = (id: string) => setLayers(layers.filter(layer => layer.id !== id));

const subscribe = (redraw: () => void) => changes.subscribe(redraw).remove;

/** Draws what any `Portal` of the app holds above its children. Mounted once, around the screens. */
export const PortalHost = ({ children }: { children?: ReactNode }) => {
  const shown = useSyncExternalStore(subscribe, () => layers);

  return (
    <>
      <Covered isCovered={shown.length > 0}>{children}</Covered>
      {shown.map(({ id, content }) => (
        <Fragment key={id}>{content}</Fragment>
      ))}
    </>
  );
};

/** Its children are drawn by the host, so they see the contexts around the host, not those around the portal. */
export const Portal = ({ children }: { children?: ReactNode }) => {
  const id = useId();

  useLayoutEffect(() => put({ id, content: children }), [id, children]);
  useLayoutEffect(() => () => remove(id), [id]);

  return null;
};
