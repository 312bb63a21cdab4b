import type { Middleware } from '@reduxjs/toolkit';

import { AuthActionType, type SignOutAction } from '../actions';
import { startSignOut } from '../signOut';

const isSignOut = (action: unknown): action is SignOutAction =>
  (action as SignOutAction).type === AuthActionType.SIGN_OUT;

/** The dispatcher gets control back at once; the sign-out goes on by itself. */
export const createAuthMiddleware = (): Middleware => () => next => action => {
  if (isSignOut(action)) startSignOut(action.shouldDeleteToken);

  return next(action);
};
