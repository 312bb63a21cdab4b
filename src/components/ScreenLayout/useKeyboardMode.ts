import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useKeyboardController } from 'react-native-keyboard-controller';

import { keyboardInput } from '../../platform/keyboardInput';

type Mode = { usesController: boolean; resizesWindow: boolean };

/** The mode in force. A screen that is left may only end its own, since the next screen has often set one by then. */
let current: Mode | undefined;

/** Settles how the keyboard treats the app while this screen is focused. */
export const useKeyboardMode = (usesController: boolean, resizesWindow: boolean) => {
  const isFocused = useIsFocused();
  const { setEnabled } = useKeyboardController();

  useEffect(() => {
    if (!isFocused) return;
    const mode = { usesController, resizesWindow };
    current = mode;
    setEnabled(usesController);
    // The controller lifts the field itself; a window that pans would lift it once more.
    keyboardInput.setWindowMode(usesController || resizesWindow ? 'resize' : 'pan');
    return () => {
      if (current === mode) setEnabled(false);
    };
  }, [isFocused, usesController, resizesWindow, setEnabled]);
};
