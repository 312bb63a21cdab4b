import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { keyboardInput } from '../platform/keyboardInput';

/** For forms: while the screen is focused, the field being typed in is moved clear of the keyboard. */
export const useKeyboardSoftInput = () => {
  const isFocused = useIsFocused();

  useEffect(() => {
    if (!isFocused) return;

    keyboardInput.setAvoidance(true);

    return () => keyboardInput.setAvoidance(false);
  }, [isFocused]);
};
