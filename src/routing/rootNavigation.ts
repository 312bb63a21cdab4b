import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native';

import { CommonUtil } from '../utils';
import { navigationRef } from './navigationRef';
import type { RouteParams } from './routeParams';

/** A state to reset to: routes are named, and only what is known needs to be given. */
export type ResetState = PartialState<NavigationState>;

type RouteState = { index?: number; routes: { name: string; state?: RouteState }[] };

const waitUntilNavigationReady = async () => {
  while (!navigationRef.isReady()) {
    await CommonUtil.sleep(0);
  }
};

export const navigate = async <Name extends keyof RouteParams>(name: Name, params?: RouteParams[Name]) => {
  await waitUntilNavigationReady();
  navigationRef.dispatch(CommonActions.navigate(name, params));
};

export const goBack = async () => {
  await waitUntilNavigationReady();

  if (navigationRef.canGoBack()) {
    navigationRef.goBack();
  }
};

export const resetRoot = async (state: ResetState = { index: 0, routes: [] }) => {
  await waitUntilNavigationReady();
  navigationRef.resetRoot(state);
};

/** The innermost route that is focused. */
export const getCurrentRoute = async () => {
  await waitUntilNavigationReady();

  return navigationRef.getCurrentRoute();
};

export const getActiveRouteName = (state: RouteState | undefined): string | undefined => {
  const route = state?.routes[state.index ?? 0];

  return route?.state ? getActiveRouteName(route.state) : route?.name;
};
