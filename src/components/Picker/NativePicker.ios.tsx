import { PickerIOS } from '@react-native-picker/picker';
import type { ComponentProps } from 'react';
import { useScrollHandlers } from 'react-native-actions-sheet';
import { NativeViewGestureHandler } from 'react-native-gesture-handler';

/** A sheet watches vertical drags all over its panel, also when none closes it, and would keep them from the wheel. */
export const NativePicker = (props: ComponentProps<typeof PickerIOS>) => {
  const { simultaneousHandlers } = useScrollHandlers();

  return (
    <NativeViewGestureHandler simultaneousHandlers={simultaneousHandlers}>
      <PickerIOS {...props} />
    </NativeViewGestureHandler>
  );
};
