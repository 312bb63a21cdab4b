import { StackActions } from '@react-navigation/native';

import { findStack } from './findStack';
import { navigationRef } from './navigationRef';

/**
 * Closes whatever lies over the screen with this route key, however many steps that is, and leaves
 * the screen and its params as they are. Does nothing when the screen is gone.
 */
export const returnToScreen = (routeKey: string) => {
  const stack = findStack(({ key }) => key === routeKey);
  if (!stack) return;

  const above = stack.routes.length - 1 - stack.routes.findIndex(({ key }) => key === routeKey);
  if (above > 0) navigationRef.dispatch({ ...StackActions.pop(above), target: stack.key });
};
