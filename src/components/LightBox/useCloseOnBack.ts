import { useEffect, useEffectEvent } from 'react';

import { backButton } from '../../platform/backButton';

/** The system's way back closes what lies on top before it leaves the screen. `close` answers whether it did. */
export const useCloseOnBack = (close: () => boolean) => {
  const handleBack = useEffectEvent(close);

  useEffect(() => {
    const subscription = backButton.subscribe(() => handleBack());
    return () => subscription.remove();
  }, []);
};
