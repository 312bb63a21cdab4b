import { FamilyMemberAction } from '../../../store/actions';
import { withoutRoles } from '../../../store/model';
import type { DirectoryRole } from '../../../types';

/** What a parent changes of an adult's roles. Those that the other parent changes meanwhile stay. */
export type RoleChanges = Record<'added' | 'removed', DirectoryRole[]>;

export const noRoleChanges: RoleChanges = { added: [], removed: [] };

export const withRoleChanges = (held: DirectoryRole[], { added, removed }: RoleChanges) => [
  ...withoutRoles(held, removed),
  ...withoutRoles(added, held),
];

export const roleChangesTo = (wanted: DirectoryRole[], held: DirectoryRole[]): RoleChanges => ({
  added: withoutRoles(wanted, held),
  removed: withoutRoles(held, wanted),
});

/** One action for each difference. */
export const roleActions = (memberId: number, { added, removed }: RoleChanges) => [
  ...added.map(({ directory, type }) => FamilyMemberAction.addDirectoryRole(memberId, directory, type)),
  ...removed.map(({ directory, type }) => FamilyMemberAction.removeDirectoryRole(memberId, directory, type)),
];
