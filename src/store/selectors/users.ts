import type { KnownUser, UserMap } from '../../types';
import type { RootState } from '../types';
import { createSelector } from './createSelector';
import { friends } from './friends';
import { minimalUser } from './minimalUser';
import { selfUser } from './selfUser';

/** The fullest record wins: one's own, then a friend's, then a mere mention. */
const map = createSelector(
  [selfUser.data, friends.map, minimalUser.map],
  (self, friendMap, minimalUsers): UserMap => ({ ...minimalUsers, ...friendMap, [self.id]: self }),
);

/** Every household that the store knows. */
export const users = {
  data: createSelector(
    [selfUser.data, friends.flattenedData, minimalUser.data],
    (self, flattened, minimalUsers): KnownUser[] => [self, ...flattened, ...minimalUsers],
  ),
  map,
  byId: (state: RootState, userId: number | null | undefined): KnownUser | undefined =>
    userId ? map(state)[userId] : undefined,
};
