import type { Middleware } from '@reduxjs/toolkit';

import { ArrayUtil } from '../../utils';
import { giveWayToPosts } from '../actions';
import { batch } from '../batch';
import type { AppDispatch, RootState } from '../types';

const whatIsHeld = ({ groupChats, pendingMessages, tempAppState }: RootState) => [
  groupChats,
  pendingMessages,
  tempAppState.chatView,
];

/** Posts come by many ways. Whichever it was, no screen ever draws a message beside its own post. */
export const createSentPostsMiddleware =
  (): Middleware<object, RootState, AppDispatch> =>
  ({ dispatch, getState }) =>
  next =>
  action => {
    const before = whatIsHeld(getState());
    let result: unknown;
    batch(() => {
      result = next(action);
      if (!ArrayUtil.isSame(before, whatIsHeld(getState()))) dispatch(giveWayToPosts());
    });

    return result;
  };
