import { useEffect } from 'react';

import { CommonUtil } from '../../utils';

const FADING_MS = 500;

let openCount = 0;

export const useOpenDialog = (isOpen: boolean) =>
  useEffect(() => {
    if (!isOpen) return;
    openCount += 1;

    return () => {
      openCount -= 1;
    };
  }, [isOpen]);

/** Resolves once no dialog is open: beside one, iOS never shows another. */
export const untilDialogsAreClosed = async () => {
  while (openCount > 0) {
    await CommonUtil.sleep(FADING_MS);
    if (openCount === 0) await CommonUtil.sleep(FADING_MS);
  }
};
