import { Keyboard } from 'react-native';
import { KeyboardController } from 'react-native-keyboard-controller';

/** Resolves once the form stands still, which moves back as the keyboard goes. */
export const closeKeyboard = () => {
  Keyboard.dismiss();
  return KeyboardController.dismiss();
};
