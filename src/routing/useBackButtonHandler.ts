import { useEffect, useEffectEvent } from 'react';

import { backButton } from '../platform/backButton';
import { navigationRef } from './navigationRef';
import { getActiveRouteName } from './rootNavigation';

/** The system's back goes back one screen; where nothing is left to go back to, it leaves the app. */
export const useBackButtonHandler = (canExit: (routeName: string) => boolean) => {
  const handleBack = useEffectEvent(() => {
    if (!navigationRef.isReady()) return false;

    const routeName = getActiveRouteName(navigationRef.getRootState());

    if ((routeName !== undefined && canExit(routeName)) || !navigationRef.canGoBack()) return false;

    navigationRef.goBack();

    return true;
  });

  useEffect(() => {
    const subscription = backButton.subscribe(() => handleBack());

    return () => subscription.remove();
  }, []);
};
