import type { Middleware } from '@reduxjs/toolkit';

/** Runs function actions. What the last one returns goes on down the chain; nothing ends here. */
export const createThunkMiddleware =
  (): Middleware =>
  ({ dispatch, getState }) =>
  next =>
  action => {
    let value = action;
    while (typeof value === 'function') value = value(dispatch, getState);

    return value ? next(value) : undefined;
  };
