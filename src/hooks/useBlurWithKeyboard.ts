import { Keyboard, Platform } from 'react-native';

import { useDidUpdate } from './useDidUpdate';
import { useKeyboard } from './useKeyboard';

/** Ends editing when Android's back button hides the keyboard, which by itself leaves the focus in the field. */
export const useBlurWithKeyboard = () => {
  const { isKeyboardUp } = useKeyboard();

  useDidUpdate(() => {
    if (Platform.OS === 'android' && !isKeyboardUp) Keyboard.dismiss();
  }, [isKeyboardUp]);
};
