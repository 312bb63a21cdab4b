import type { MinimalUser } from '../../types';
import { minimalUserSlice } from '../slices';
import type { AppThunk } from '../types';

export const MinimalUserAction = {
  /** Most answers bring the families that they mention. */
  setMinimalUsers:
    (users: MinimalUser[] | undefined): AppThunk =>
    dispatch => {
      dispatch(minimalUserSlice.actions.setMinimalUsers(users ?? []));
    },
};
