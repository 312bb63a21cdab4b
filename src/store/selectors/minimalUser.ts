import type { MinimalUser } from '../../types';
import type { RootState } from '../types';
import { createSelector } from './createSelector';

const map = (state: RootState) => state.minimalUser;

export const minimalUser = {
  /** The keys are ids, so the values come in ascending order. */
  data: createSelector([map], users => Object.values(users)),
  map,
  byId: (state: RootState, userId: number | null | undefined): MinimalUser | undefined =>
    userId ? state.minimalUser[userId] : undefined,
};
