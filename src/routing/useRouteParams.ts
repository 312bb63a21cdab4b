import { useRoute, type RouteProp } from '@react-navigation/native';

import type { RouteParams } from './routeParams';

/** The parameters of the screen that calls, which names its own route. */
export const useRouteParams = <Name extends keyof RouteParams>(_name: Name) =>
  useRoute<RouteProp<RouteParams, Name>>().params as RouteParams[Name];
