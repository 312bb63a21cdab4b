import type { MinimalUser } from '../../types';
import { minimalUserSlice } from '../slices';

export const MinimalUserAction = {
  /** Most answers bring the families that they mention. */
  setMinimalUsers: (users: MinimalUser[] | undefined) =>
    minimalUserSlice.actions.setMinimalUsers(users ?? []),
};
