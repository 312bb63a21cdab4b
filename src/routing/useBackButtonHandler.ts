import { navigationRef } from './navigationRef';
import { getActiveRouteName } from './rootNavigation';
import { useCloseOnBack } from './useCloseOnBack';

/** The system's back goes back one screen; where nothing is left to go back to, it leaves the app. */
export const useBackButtonHandler = (canExit: (routeName: string) => boolean) => {
  useCloseOnBack(() => {
    if (!navigationRef.isReady()) return false;

    const routeName = getActiveRouteName(navigationRef.getRootState());

    if ((routeName !== undefined && canExit(routeName)) || !navigationRef.canGoBack()) return false;

    navigationRef.goBack();

    return true;
  });
};
