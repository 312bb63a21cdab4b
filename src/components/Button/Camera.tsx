/*
 * Shows a camera button that opens the photo picker. The picker is mounted along with the button
 * and opened through a ref, after the keyboard has been sent away. What the user picks goes from
 * the picker straight to the caller's `onChoosePhotos`.
 */
import { useRef } from 'react';
import { Keyboard, StyleSheet } from 'react-native';

import { Touchable } from '../../constants';
import { CommonUtil } from '../../utils';
import { BaseButton } from '../BaseButton';
import { Icons } from '../Icons';
import { PhotoPickerActionSheet, type PhotoPickerHandle, type PickedMedia } from '../PhotoPicker';

const KEYBOARD_HEAD_START_MS = 100;

type Props = {
  onChoosePhotos?: (media: PickedMedia[]) => void;
  disabled?: boolean;
  /** The label of the cropper's confirm button. */
  chooseText?: string;
  videoEnabled?: boolean;
};

/**
 * `disabled` concerns the button alone; the remaining props go to the picker, whose `multiple` and
 * free cropping are set after them.
 */
export const Camera = ({ disabled, ...picker }: Props) => {
  const sheet = useRef<PhotoPickerHandle>(null);

  const open = async () => {
    Keyboard.dismiss();
    // Gives the keyboard 100 ms to start closing before the sheet comes up. The component may be
    // gone by then, so the ref is read after the wait.
    await CommonUtil.sleep(KEYBOARD_HEAD_START_MS);
    sheet.current?.show();
  };

  return (
    <>
      <BaseButton.TouchableOpacity
        accessibilityLabel="Camera"
        disabled={disabled}
        hitSlop={Touchable.hitSlop}
        onPress={open}
        style={styles.button}
      >
        <Icons.CameraEmptyV2 />
      </BaseButton.TouchableOpacity>
      <PhotoPickerActionSheet {...picker} ref={sheet} multiple enableFreeStyleCropping />
    </>
  );
};

const styles = StyleSheet.create({
  button: { width: 24, height: 24, alignItems: 'center', justifyContent: 'center' },
});
