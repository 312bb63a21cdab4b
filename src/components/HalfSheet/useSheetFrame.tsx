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
  useEffect(() => () => SheetManager.remove(id, 'global'), [id]);

  return {
    id,
    onBeforeShow: (payload?: Payload) => {
      // The library forgets those that are opened by their handle when it closes all sheets.
      SheetManager.add(id, 'global');
      onBeforeShow?.(payload);
    },
    // A tap beside a sheet closes it; a screen reader finds that under this name.
    backdropProps: { accessibilityRole: 'button', accessibilityLabel: 'Hide sheet' } as const,
    ExtraOverlayComponent: (
      <>
        <StillOpening />
        {isModal && overlay}
      </>
    ),
    useBottomSafeAreaPadding: false,
  };
}
