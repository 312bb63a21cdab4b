/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import { useState } from 'react';
import { useStore } from 'react-redux';

import { RouteConstants } from '../constants';
import { ShareSheet } from '../features/chat/ShareSheet/ShareSheet';
import { createAppNativeStack, getScreenComponent, type MainRouteParams } from '../routing';
import type { RootState } from '../store';
import { select } from '../store/selectors';
import { BottomSheetStack } from './BottomSheetStack';

const Stack = createAppNativeStack<MainRouteParams>();

const interstitial = getScreenComponent(
  () =>
    require('../features/onboarding/AuthInterstitialScreen/AuthInterstitialScreen').AuthInterstitialScreen,
);

/** What a signed-in family sees; a slogan first while its data are still on their way. */
export const MainStack = () => {
  const { getState } = useStore<RootState>();
  const [initialRouteName] = useState(() =>
    select.appState.isUserDataLoaded(getState())
      ? RouteConstants.private.BOTTOM_NAVIGATOR
      : RouteConstants.auth.AUTH_INTERSTITIAL,
  );

  return (
    <>
      <Stack.Navigator initialRouteName={initialRouteName} screenOptions={{ headerShown: false }}>
        <Stack.Screen name={RouteConstants.auth.AUTH_INTERSTITIAL} getComponent={interstitial} />
        <Stack.Screen name={RouteConstants.private.BOTTOM_NAVIGATOR} component={BottomSheetStack} />
      </Stack.Navigator>
      <ShareSheet />
    </>
  );
};
