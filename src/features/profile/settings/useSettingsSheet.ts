import type { Ref } from 'react';

import { useSheetClosing, type SheetHandle } from '../../../components';
import { CommonUtil } from '../../../utils';

/** `afterSheet` makes a row's handler: its action waits until the sheet is gone, and for at least the pause. */
export const useSettingsSheet = (handle: Ref<SheetHandle>) => {
  const { sheet, close, onClose } = useSheetClosing(handle);

  const afterSheet =
    (action: () => unknown, pauseMs = 0) =>
    () =>
      Promise.all([close(), CommonUtil.sleep(pauseMs)]).then(() => action());

  return { sheetProps: { ref: sheet, onClose }, close, afterSheet };
};
