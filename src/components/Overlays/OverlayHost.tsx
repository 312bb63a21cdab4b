import { createContext, Fragment, use, useState, type ComponentType, type ReactNode } from 'react';

import type { DialogControl } from '../Dialogs';

/** How long a dismissed overlay stays mounted, to close in its own way. */
const CLOSING_MS = 1000;

/**
 * Shows a dialog or sheet, unless one of its kind shows already. The props stay as they were at
 * that moment, so it gets ids and reads from the store whatever it should follow.
 */
type OpenOverlay = <Props extends object>(
  Overlay: ComponentType<Props & DialogControl>,
  props: NoInfer<Omit<Props, keyof DialogControl>>,
) => void;

type Opened = { key: number; kind: unknown; isShown: boolean; draw: (control: DialogControl) => ReactNode };

let lastKey = 0;
const nextKey = () => ++lastKey;

const OverlayContext = createContext<OpenOverlay | undefined>(undefined);

/** Holds the dialogs and sheets that the rows of a list ask for: a row may be unmounted at any time. */
export const OverlayHost = ({ children }: { children?: ReactNode }) => {
  const [overlays, setOverlays] = useState<readonly Opened[]>([]);

  // The same for the life of the host, so that an overlay redraws no row.
  const [open] = useState(() => (Overlay: ComponentType<DialogControl>, props: object) => {
    const draw = (control: DialogControl) => <Overlay {...props} {...control} />;
    const opened = { key: nextKey(), kind: Overlay, isShown: true, draw };
    setOverlays(all =>
      all.some(({ kind, isShown }) => isShown && kind === Overlay) ? all : [...all, opened],
    );
  });

  const dismiss = (key: number) => {
    setOverlays(all => all.map(overlay => (overlay.key === key ? { ...overlay, isShown: false } : overlay)));
    setTimeout(() => setOverlays(all => all.filter(overlay => overlay.key !== key)), CLOSING_MS);
  };

  return (
    <OverlayContext value={open as OpenOverlay}>
      {children}
      {overlays.map(({ key, isShown, draw }) => (
        <Fragment key={key}>{draw({ showDialog: isShown, dismissDialog: () => dismiss(key) })}</Fragment>
      ))}
    </OverlayContext>
  );
};

export const useOpenOverlay = (): OpenOverlay => {
  const open = use(OverlayContext);
  if (!open) throw new Error('An overlay needs an OverlayHost around whatever opens it');

  return open;
};
