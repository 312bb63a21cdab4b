import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { backButton } from '../platform/backButton';

/** The system's way back closes what lies on top before it leaves the screen. `close` answers whether it did. */
export const useCloseOnBack = (close: () => boolean) => {
  const handleBack = useEffectEvent(close);

  useEffect(() => {
    const subscription = backButton.subscribe(() => handleBack());
    return () => subscription.remove();
  }, []);
};

/**
 * The system's way back out of a form that changes something stored does what the form's own does. Otherwise the
 * changes would stay, out of sight, and be saved with the next ones.
 */
export const useCancelOnBack = (cancel: () => void, isOfStored = true) => {
  const navigation = useNavigation();

  useCloseOnBack(() => {
    if (!isOfStored || !navigation.isFocused()) return false;
    cancel();
    return true;
  });
};
