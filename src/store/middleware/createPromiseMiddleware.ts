import type { Middleware } from '@reduxjs/toolkit';

import { PromiseUtil } from '../../utils';

type PromisedAction = { type: string; payload?: Promise<unknown>; meta?: unknown };

/** Gives promises back to the dispatcher, and sends an action on when the promise it carries has settled. */
export const createPromiseMiddleware =
  (): Middleware =>
  ({ dispatch }) =>
  next =>
  action => {
    if (PromiseUtil.isPromise(action)) return action;

    const { type, payload, meta } = action as PromisedAction;
    if (!PromiseUtil.isPromise(payload)) return next(action);

    return payload.then(
      value => {
        dispatch({ ...(action as PromisedAction), payload: value });
        return value;
      },
      error => {
        dispatch({ type, error: true, payload: error, meta });
        throw error;
      },
    );
  };
