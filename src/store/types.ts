import type { UnknownAction } from '@reduxjs/toolkit';

import type { rootReducer } from './slices';

// eslint-disable-next-line @typescript-eslint/no-empty-object-type -- the compiler's messages then name it instead of spelling it out
export interface RootState extends ReturnType<typeof rootReducer> {}

/** One step of the store's own logic; dispatching it gives its result. */
export type AppThunk<Result = void> = (dispatch: AppDispatch, getState: () => RootState) => Result;

export type AppDispatch = {
  <Result>(thunk: AppThunk<Result>): Result;
  <Value>(promise: Promise<Value>): Promise<Value>;
  <Value>(action: UnknownAction & { payload: Promise<Value> }): Promise<Value>;
  <Action extends UnknownAction>(action: Action): Action;
};
