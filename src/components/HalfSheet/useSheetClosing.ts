import { useImperativeHandle, useRef, type Ref } from 'react';
import type { ActionSheetRef } from 'react-native-actions-sheet';

import { CommonUtil } from '../../utils';

export type SheetHandle = Pick<ActionSheetRef, 'show' | 'hide' | 'isOpen'>;

/**
 * For a sheet whose choices open something else, which must wait until the sheet is gone.
 * The sheet takes `sheet` as its ref and `onClose`; `handle` is its owner's ref.
 */
export const useSheetClosing = (handle?: Ref<SheetHandle>) => {
  const sheet = useRef<ActionSheetRef>(null);
  const resume = useRef<() => void>(undefined);

  useImperativeHandle(handle, () => ({
    show: () => sheet.current?.show(),
    hide: () => sheet.current?.hide(),
    isOpen: () => !!sheet.current?.isOpen(),
  }));

  /** Resolves once the sheet is gone, and only for the first choice: others slide under a finger that taps twice. */
  const close = () =>
    new Promise<void>(resolve => {
      if (!sheet.current?.isOpen()) return resolve();
      resume.current ??= resolve;
      sheet.current.hide();
    });

  /** Makes a button's handler: its action waits until the sheet is gone, and for at least the pause. */
  const afterSheet =
    (action: () => unknown, pauseMs = 0) =>
    () =>
      Promise.all([close(), CommonUtil.sleep(pauseMs)]).then(() => action());

  const onClose = () => {
    resume.current?.();
    resume.current = undefined;
  };

  return { sheet, close, afterSheet, onClose };
};
