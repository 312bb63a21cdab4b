import type { ListCounters, SelfUserResponse, UserFlags } from '../../types';
import { userFlagSlice, userSlice } from '../slices';
import type { AppThunk } from '../types';
import { AppStateAction } from './AppStateAction';
import type { Asked } from './ask';

/** The backend raises the number to make a device drop what it holds; a device without one holds nothing old. */
export const asksForReset = (stored: UserFlags, incoming: UserFlags | undefined): boolean =>
  !!stored.refreshVersion && (incoming?.refreshVersion ?? 0) > stored.refreshVersion;

/**
 * Stores the household's flags if they are news. They come by several roads, and
 * whichever brings the order to start anew, it has to be remembered until then.
 */
export const setUserFlags =
  (flags: UserFlags): AppThunk =>
  (dispatch, getState) => {
    if (asksForReset(getState().userFlags, flags)) dispatch(AppStateAction.setShouldResetStateOnLaunch(true));
    dispatch(userFlagSlice.actions.setUserFlags(flags));
  };

/** Merges a record of the signed-in household, or part of one; its flags have a place of their own. */
export const updateLocalUser =
  ({ flags, before, ...user }: Partial<Asked<SelfUserResponse & ListCounters>>): AppThunk =>
  dispatch => {
    dispatch(userSlice.actions.updateLocalUser(user, before?.user));
    if (flags) dispatch(setUserFlags(flags));
  };
