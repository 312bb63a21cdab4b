import type { DirectoryMap, UserMap, VisibilitySelection } from '../../types';
import { ArrayUtil, indexById } from '../../utils';
import {
  denormalizeAvailability,
  getEndOfDay,
  getPast,
  getPastLimit,
  getUpcoming,
  inferDirectories,
  type ResolvedAvailability,
} from '../model';
import type { RootState } from '../types';
import { createListSelector, createSelector, createSelectorWeakMap } from './createSelector';
import { keepResolved } from './keepResolved';
import { people } from './people';
import { selfUser } from './selfUser';

type Ids = readonly number[];

const resolve = keepResolved(denormalizeAvailability);

const data = (state: RootState) => state.availabilities;

const all = createListSelector([data, people.users, people.members], (stored, users, members) =>
  stored.map(availability => resolve(availability, users, members)),
);

const mapById = createSelector([all], indexById);

/** Callers make a new list for every call, so its ids count and not the list. */
const toKey = (directoryIds: Ids | null | undefined) => directoryIds?.join();

const makeDirectoryFilter = (key: string, users: UserMap, directoryMap: DirectoryMap) => {
  const wanted = new Set(key.split(',').map(Number));

  return ({ creator, user, visibilitySelections = [] }: ResolvedAvailability) =>
    inferDirectories(
      users[creator ?? user],
      visibilitySelections.map(invitee => invitee.user),
      directoryMap,
    ).some(({ id }) => wanted.has(id));
};

const inDirectories = createSelectorWeakMap(
  [
    all,
    people.users,
    selfUser.directoryMap,
    (_: RootState, directoryIds?: Ids | null) => toKey(directoryIds),
  ],
  (availabilities, users, directoryMap, key) =>
    key === undefined ? availabilities : availabilities.filter(makeDirectoryFilter(key, users, directoryMap)),
  // Most changes of a household leave the list as it is.
  { memoizeOptions: { resultEqualityCheck: ArrayUtil.isSame } },
);

const byUser = createSelectorWeakMap(
  [
    (state: RootState, _userId?: number | null, directoryIds?: Ids | null) =>
      inDirectories(state, directoryIds),
    (_: RootState, userId?: number | null) => userId,
  ],
  (availabilities, userId) => (userId ? availabilities.filter(({ user }) => user === userId) : []),
);

const pastLimit = (_: RootState, _directoryIds?: Ids | null, bufferDays?: number) => getPastLimit(bufferDays);

/** By the stored ids: the resolved record lacks the households that the store does not know. */
const selectionsById = createSelectorWeakMap(
  [
    (state: RootState, id: number | undefined) => data(state).find(stored => stored.id === id),
    people.members,
  ],
  (stored, members): VisibilitySelection[] =>
    (stored?.visibilitySelections ?? []).map(({ user, familyMember }) =>
      familyMember && members[familyMember] ? { user, familyMember } : { user },
    ),
);

export const availabilities = {
  data,
  mapById,
  byId: (state: RootState, id: number | null | undefined): ResolvedAvailability | undefined =>
    id ? mapById(state)[id] : undefined,
  selectionsById,
  byUser,
  upcomingByUser: createSelectorWeakMap([byUser, () => getPastLimit()], getUpcoming),
  upcoming: createSelectorWeakMap([inDirectories, pastLimit], getUpcoming),
  pastEvents: createSelectorWeakMap([inDirectories, pastLimit], getPast),
  /** Those that ended within the last days, or have yet to. */
  recent: createSelectorWeakMap(
    [inDirectories, (_: RootState, _directoryIds: Ids | null | undefined, days: number) => getEndOfDay(days)],
    getUpcoming,
  ),
};
