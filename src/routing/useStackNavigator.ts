import { useStore } from 'react-redux';

import type { RootState } from '../store';
import { landing, signedOutLanding } from './landing';
import { resetRoot } from './rootNavigation';

export const useStackNavigator = () => {
  const store = useStore<RootState>();

  return {
    navigateToNextStack: () => resetRoot(landing(store.getState())),
    navigateToAuthStack: () => resetRoot(signedOutLanding(store.getState())),
  };
};
