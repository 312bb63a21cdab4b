import type { NavigationState } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { keyValueStore } from '../platform/keyValueStore';
import { AnalyticsService } from '../services';
import type { RootState } from '../store';
import type { FamilyMember } from '../types';
import { navigationRef } from './navigationRef';
import { getActiveRouteName, type ResetState } from './rootNavigation';
import { communityOfTab } from './screenEvent';

export const NAVIGATION_PERSISTENCE_KEY = 'NAVIGATION_STATE';

/** Reports every change of the focused screen, and could begin the app where it was left. */
export const useNavigationPersistence = (signedInMember: FamilyMember | undefined) => {
  const store = useStore<RootState>();
  const previousScreen = useRef<string>(undefined);
  // Nothing is kept to restore at present, so nobody has to wait for it.
  const [isRestored, setIsRestored] = useState(true);
  const [initialNavigationState, setInitialNavigationState] = useState<ResetState>();

  const onNavigationStateChange = async (state: NavigationState | undefined) => {
    const previous = previousScreen.current;
    const current = getActiveRouteName(state);
    previousScreen.current = current;

    if (!current || current === previous) return;

    AnalyticsService.screen(current, {
      familyMemberId: signedInMember?.id,
      data: navigationRef.getCurrentRoute()?.params ?? {},
      previousScreen: previous,
      ...communityOfTab(store.getState(), current),
    });
  };

  const restoreState = async () => {
    console.log('restoring navigation state');

    try {
      const stored = await keyValueStore.get(NAVIGATION_PERSISTENCE_KEY);

      if (stored) {
        setInitialNavigationState(JSON.parse(stored) as ResetState);
      }
    } finally {
      setIsRestored(true);
    }
  };

  return { onNavigationStateChange, restoreState, isRestored, initialNavigationState };
};
