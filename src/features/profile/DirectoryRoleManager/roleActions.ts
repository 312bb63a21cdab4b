import { FamilyMemberAction } from '../../../store/actions';
import type { DirectoryRole } from '../../../types';

/** One action for each difference. */
export const roleActions = (
  memberId: number,
  { added, removed }: Record<'added' | 'removed', DirectoryRole[]>,
) => [
  ...added.map(({ directory, type }) => FamilyMemberAction.addDirectoryRole(memberId, directory, type)),
  ...removed.map(({ directory, type }) => FamilyMemberAction.removeDirectoryRole(memberId, directory, type)),
];
