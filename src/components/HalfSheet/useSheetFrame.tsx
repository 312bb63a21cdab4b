import { createContext, use, useEffect, useId, type ReactNode } from 'react';
import { SheetManager } from 'react-native-actions-sheet';

import { StillOpening } from '../Reach';

/** Lies over every open sheet: on a phone, a sheet covers all that the app draws elsewhere. */
export const OverSheets = createContext<ReactNode>(null);

type Options<Payload> = {
  id?: string;
  /** False for a sheet that lies in its screen and not in a window of its own. */
  isModal?: boolean;
  onBeforeShow?: (payload?: Payload) => void;
};

/** What all sheets have in common. */
export function useSheetFrame<Payload>({ id: givenId, isModal = true, onBeforeShow }: Options<Payload>) {
  const ownId = useId();
  const id = givenId ?? ownId;
  const overlay = use(OverSheets);

  // One that its screen takes along would count as open for good.
  useEffect(
    () => () => {
      SheetManager.remove(id, 'global');
      // The library never drops a handle, nor the screen that it holds. Under a given name another may stand by now.
      if (!givenId) SheetManager.registerRef(id, 'global', undefined as never);
    },
    [id, givenId],
  );

  return {
    id,
    onBeforeShow: (payload?: Payload) => {
      // The library forgets those that are opened by their handle when it closes all sheets.
      SheetManager.add(id, 'global');
      onBeforeShow?.(payload);
    },
    // A tap beside a sheet closes it; a screen reader finds that under this name. That of iOS would tap its middle,
    // where the sheet lies.
    backdropProps: {
      accessibilityRole: 'button',
      accessibilityLabel: 'Hide sheet',
      onAccessibilityTap: () => SheetManager.get(id, 'global').current?.hide(),
    } as const,
    // Android would draw a raised panel over a toast.
    disableElevation: true,
    ExtraOverlayComponent: (
      <>
        <StillOpening />
        {isModal && overlay}
      </>
    ),
    useBottomSafeAreaPadding: false,
  };
}
