import { weakMapMemoize } from 'reselect';

import type { FamilyMember, KnownUser } from '../../types';
import { indexById } from '../../utils';
import { getFriendChildren } from '../model';
import type { RootState } from '../types';
import { createSelector, createSelectorWeakMap } from './createSelector';
import { friends } from './friends';
import { selfUser } from './selfUser';
import { users } from './users';

type MemberOfUser = FamilyMember & { parentId: number };

/** By household: the members of the others stay the same objects when one of them changes. */
const membersOf = weakMapMemoize(({ id, familyMembers }: KnownUser) =>
  (familyMembers ?? []).map((member): MemberOfUser => ({ ...member, parentId: id })),
);

const all = createSelector([users.data], known => known.flatMap(user => membersOf(user)));

const map = createSelector([all], indexById);

type Ids = readonly number[];

export const familyMembers = {
  data: selfUser.members,
  all,
  byId: (state: RootState, memberId: number | null | undefined): FamilyMember | undefined =>
    selfUser.members(state).find(({ id }) => id === memberId),
  /** Also the members of friends and of families that are only mentioned. */
  byIdFromAll: (state: RootState, memberId: number | null | undefined): MemberOfUser | undefined =>
    memberId ? all(state).find(({ id }) => id === memberId) : undefined,
  map,
  /** The children of friends as the picker of an invitation lists them, by friend id. */
  children: createSelectorWeakMap(
    [
      (
        state: RootState,
        _ownChildDirectories: Ids,
        _filter: Ids,
        _initially: Ids,
        _selected: Ids,
        includeStaff: boolean,
      ) => friends.alphabetical(state, undefined, includeStaff, undefined, true),
      (_: RootState, ownChildDirectories: Ids) => ownChildDirectories,
      (_: RootState, _ownChildDirectories: Ids, directoryFilter: Ids) => directoryFilter,
      (_: RootState, _ownChildDirectories: Ids, _filter: Ids, initiallySelected: Ids) => initiallySelected,
      (_: RootState, _ownChildDirectories: Ids, _filter: Ids, _initially: Ids, selected: Ids) => selected,
    ],
    (rows, ownChildDirectories, directoryFilter, initiallySelected, selected) =>
      getFriendChildren(rows, { ownChildDirectories, directoryFilter, initiallySelected, selected }),
  ),
};
