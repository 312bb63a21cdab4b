import { useEffect } from 'react';

import { CommonUtil } from '../../utils';

const FADING_MS = 500;

let openCount = 0;
let lastClosedAt = 0;

export const useOpenDialog = (isOpen: boolean) =>
  useEffect(() => {
    if (!isOpen) return;
    openCount += 1;

    return () => {
      openCount -= 1;
      lastClosedAt = Date.now();
    };
  }, [isOpen]);

/** Resolves once no dialog is open or fading out: beside one, iOS never shows another. */
export const untilDialogsAreClosed = async () => {
  while (openCount > 0 || Date.now() - lastClosedAt < FADING_MS) await CommonUtil.sleep(FADING_MS);
};
