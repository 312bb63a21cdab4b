import { Platform } from 'react-native';
import { AndroidSoftInputModes, KeyboardController } from 'react-native-keyboard-controller';

import { nativePhone } from '../nativePhone';
import type { KeyboardInput } from './contract';

const windowModes = {
  resize: AndroidSoftInputModes.SOFT_INPUT_ADJUST_RESIZE,
  pan: AndroidSoftInputModes.SOFT_INPUT_ADJUST_PAN,
};

export const keyboardInput: KeyboardInput = {
  setAvoidance: isOn => {
    nativePhone
      ?.setKeyboardAvoidance?.(isOn)
      .catch((error: unknown) => console.warn('The keyboard may cover a field', error));
  },
  setWindowMode: mode => {
    if (Platform.OS === 'android') {
      KeyboardController.setInputMode(windowModes[mode]);
    }
  },
};
