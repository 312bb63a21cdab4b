import { useState } from 'react';
import { Keyboard, Platform } from 'react-native';

import { useMonitoredEffect } from './useMonitoredEffect';

/** Follows the keyboard; only the callback of the first display is ever called. */
export const useKeyboard = (callback?: () => void) => {
  const [keyboardHeight, setKeyboardHeight] = useState(0);

  useMonitoredEffect(
    'useKeyboardHeight.SetListeners',
    () => {
      const isIOS = Platform.OS === 'ios';

      const follow = (height: number) => {
        setKeyboardHeight(height);
        callback?.();
      };

      // Android's may stay up from the screen before, and tells only of changes.
      if (Platform.OS === 'android') setKeyboardHeight(Keyboard.metrics()?.height ?? 0);
      // Only iOS announces the keyboard before it moves.
      const subscriptions = [
        Keyboard.addListener(isIOS ? 'keyboardWillShow' : 'keyboardDidShow', event =>
          follow(event.endCoordinates.height),
        ),
        Keyboard.addListener(isIOS ? 'keyboardWillHide' : 'keyboardDidHide', () => follow(0)),
      ];

      return () => subscriptions.forEach(subscription => subscription.remove());
    },
    [],
  );

  return { keyboardHeight, isKeyboardUp: keyboardHeight !== 0 };
};
