import { EDirectoryType } from '../../constants';
import type { Directory, DirectoryProfileEntry, User } from '../../types';
import { ObjectUtil } from '../../utils';
import { getParentNodesForDirectory } from './directoryTree';

/** An entry applies to its target and to everything below it. */
export const getVisibleProfileEntries = <Entry extends DirectoryProfileEntry>(
  entries: readonly Entry[],
  directoryId: number,
  map: Parameters<typeof getParentNodesForDirectory>[0],
): Entry[] => {
  const targets = [directoryId, ...getParentNodesForDirectory(map, directoryId).map(({ id }) => id)];

  return entries
    .filter(({ targetDirectory }) => targets.includes(targetDirectory))
    .sort(ObjectUtil.compare(['-pinned', '-updatedTs', '-createdTs']));
};

/** Staff and administrators are told by their roles on the root's two closed communities, where those are known. */
export const getMemberSummary = (
  households: readonly Partial<Pick<User, 'familyMembers'>>[],
  childrenOfRoot: readonly Directory[],
): string => {
  const countOf = (type: EDirectoryType, noun: string) => {
    const closed = childrenOfRoot.find(({ directoryType }) => directoryType === type);
    const { length } = households.filter(({ familyMembers }) =>
      familyMembers?.some(member => member.directoryRoles?.some(({ directory }) => directory === closed?.id)),
    );

    return length > 0 ? [`${length} ${noun}`] : [];
  };

  return [
    `${households.length} families`,
    ...countOf(EDirectoryType.STAFF_ONLY, 'staff'),
    ...countOf(EDirectoryType.ADMIN_ONLY, 'admin'),
  ].join(' · ');
};
