import type { NavigationState, PartialState, Route } from '@react-navigation/native';

import { navigationRef } from './navigationRef';

type State = NavigationState | PartialState<NavigationState>;

/** The stack or the tabs with a route of which this holds, wherever in the app they are. */
export const findStack = (
  holds: (route: Partial<Route<string>>) => boolean,
  state: State | undefined = navigationRef.getRootState(),
): State | undefined =>
  state?.routes.some(holds)
    ? state
    : state?.routes.map(route => route.state && findStack(holds, route.state)).find(Boolean);
