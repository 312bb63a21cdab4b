import type { FamilyMember } from '../../types';
import { getFriendChildren } from '../model';
import type { RootState } from '../types';
import { createSelector, createSelectorWeakMap } from './createSelector';
import { friends } from './friends';
import { selfUser } from './selfUser';
import { users } from './users';

export type MemberOfUser = FamilyMember & { parentId: number };

const all = createSelector([users.data], known =>
  known.flatMap(({ id, familyMembers }) =>
    (familyMembers ?? []).map((member): MemberOfUser => ({ ...member, parentId: id })),
  ),
);

const map = createSelector([all], (members): Readonly<Record<number, MemberOfUser | undefined>> =>
  Object.fromEntries(members.map(member => [member.id, member])),
);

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
