import { useEffect, useRef } from 'react';

import type { DialogControl } from '../Dialogs';
import type { HalfSheetHandle } from '../HalfSheet';

/** The props that make a half sheet follow its overlay's control. */
export const useOverlaySheet = ({ showDialog, dismissDialog }: DialogControl) => {
  const ref = useRef<HalfSheetHandle>(null);

  useEffect(() => {
    if (showDialog) ref.current?.show();
    else if (ref.current?.isOpen()) ref.current.hide();
  }, [showDialog]);

  return { ref, onClose: dismissDialog };
};
