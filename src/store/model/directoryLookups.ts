import { EDirectoryType } from '../../constants';
import type { Directory, DirectoryMap } from '../../types';
import { findDescendants, getRootDirectory, isTerminal } from './directoryTree';

type Member = { directories?: readonly Directory[] };

/** Root id to the ids of everything below it. */
export const getDirectoriesByRoot = (directories: readonly Directory[]): Record<number, number[]> =>
  Object.fromEntries(
    directories
      .filter(({ parentDir }) => !parentDir)
      .map(({ id }) => [id, findDescendants(id, directories).map(below => below.id)]),
  );

/** The whole tree that holds the directory, from its root down. */
export const getTreeForDir = (
  directoryId: number,
  map: DirectoryMap,
  childrenByParent: Readonly<Record<string, Directory[] | undefined>>,
): Directory[] => {
  const withDescendants = (directory: Directory): Directory[] => [
    directory,
    ...(isTerminal(directory) ? [] : (childrenByParent[directory.id] ?? []).flatMap(withDescendants)),
  ];
  const root = map[directoryId] && map[getRootDirectory(directoryId, map)];

  return root ? withDescendants(root) : [];
};

const shared = (user: Member, other: Member, isWanted: (directory: Directory) => boolean): number[] =>
  (user.directories ?? [])
    .filter(isWanted)
    .map(({ id }) => id)
    .filter(id => other.directories?.some(directory => directory.id === id));

export const getSharedRoots = (user: Member, other: Member): number[] =>
  shared(user, other, ({ parentDir }) => !parentDir);

export const getSharedTerminals = (user: Member, other: Member): number[] => shared(user, other, isTerminal);

export const isRootMacro = ({ isMacroDir, parentDir }: Directory): boolean => isMacroDir && !parentDir;

export const isSchoolDirectory = ({ directoryType }: Directory): boolean =>
  directoryType === EDirectoryType.PRESCHOOL || directoryType === EDirectoryType.ELEMENTARY;

/** The communities of a school's staff and of its administrators, which are no classes. */
export const isStaffOrAdminType = (type: EDirectoryType): boolean =>
  type === EDirectoryType.STAFF_ONLY || type === EDirectoryType.ADMIN_ONLY;

export const isTerminalEligibleForChildToJoin = ({ directoryType }: Directory): boolean =>
  directoryType !== EDirectoryType.ALUMNI && !isStaffOrAdminType(directoryType);
