import { useEffect, useEffectEvent } from 'react';

import { navigationRef } from '../../routing';

/** What lies above all screens would hide the one that a link, a notification or a sign-out brings. */
export const useCloseOnNavigation = (close: () => void) => {
  const handleChange = useEffectEvent(close);

  useEffect(() => {
    const getRouteKey = () => (navigationRef.isReady() ? navigationRef.getCurrentRoute()?.key : undefined);
    const openedOver = getRouteKey();

    return navigationRef.addListener('state', () => {
      if (getRouteKey() !== openedOver) handleChange();
    });
  }, []);
};
