import { StackActions, type NavigationState, type PartialState } from '@react-navigation/native';

import { navigationRef } from './navigationRef';

type State = NavigationState | PartialState<NavigationState>;

const findStack = (state: State | undefined, routeKey: string): State | undefined =>
  state?.routes.some(({ key }) => key === routeKey)
    ? state
    : state?.routes.map(route => findStack(route.state, routeKey)).find(Boolean);

/**
 * Closes whatever lies over the screen with this route key, however many steps that is, and leaves
 * the screen and its params as they are. Does nothing when the screen is gone.
 */
export const returnToScreen = (routeKey: string) => {
  const stack = findStack(navigationRef.getRootState(), routeKey);
  if (!stack) return;

  const above = stack.routes.length - 1 - stack.routes.findIndex(({ key }) => key === routeKey);
  if (above > 0) navigationRef.dispatch({ ...StackActions.pop(above), target: stack.key });
};
