import { EDirectoryType } from '../../constants';
import type { Directory, DirectoryMap, DirectoryNotPartOf } from '../../types';
import { groupBy, idOf, ObjectUtil, uniqueBy } from '../../utils';

/** One row of an indented list. */
export type DirectoryRow = Directory & { level: number; offset: number };

export const isTerminal = ({ isMacroDir }: Directory): boolean => !isMacroDir;

/** The joined directories' spelling of a record that came in the other one. */
export const toDirectory = ({
  type,
  status,
  opportunitySize,
  zipcode,
  ...directory
}: DirectoryNotPartOf): Directory => ({
  ...directory,
  directoryType: type,
  directoryStatus: status,
  directoryOpportunitySize: opportunitySize,
  directoryZipcode: zipcode,
});

const byParent = (directories: readonly Directory[]) => groupBy(directories, ({ parentDir }) => parentDir);

/** The ancestors, nearest first. */
export const getParentNodesForDirectory = (map: DirectoryMap, directoryId: number): Directory[] => {
  const ancestors: Directory[] = [];
  let parent = map[map[directoryId]?.parentDir ?? 0];

  while (parent) {
    ancestors.push(parent);
    parent = map[parent.parentDir ?? 0];
  }

  return ancestors;
};

/** The root above the directory; none for a root. */
export const getNotSelfRootDirectory = (directoryId: number, map: DirectoryMap): number | undefined =>
  getParentNodesForDirectory(map, directoryId).at(-1)?.id;

/** The id itself for a root, and for a directory that the map lacks. */
export const getRootDirectory = (directoryId: number, map: DirectoryMap): number =>
  getNotSelfRootDirectory(directoryId, map) ?? directoryId;

/** Each child is followed by its own descendants; the directory itself is not among them. */
export const findDescendants = (directoryId: number, directories: readonly Directory[]): Directory[] => {
  const children = byParent(directories);
  const below = (id: number): Directory[] =>
    (children.get(id) ?? []).flatMap(child => [child, ...below(child.id)]);

  return below(directoryId);
};

/** The tree as an indented list: joined directories first, the special children of a root last. */
export const getSortedDirectories = (directories: readonly Directory[]): DirectoryRow[] => {
  const children = byParent(directories);
  const inOrder = (siblings: readonly Directory[]) =>
    [...siblings].sort(ObjectUtil.compare(['notPartOf', 'name']));

  const subtree = (parentId: number, level: number): DirectoryRow[] => {
    const all = children.get(parentId) ?? [];
    const special = [EDirectoryType.ADMIN_ONLY, EDirectoryType.STAFF_ONLY];
    const shown = inOrder(all.filter(({ directoryType }) => !special.includes(directoryType)));

    if (level === 1) {
      shown.push(...special.flatMap(type => all.find(({ directoryType }) => directoryType === type) ?? []));
    }

    return shown.flatMap(directory => [
      { ...directory, level, offset: level },
      ...subtree(directory.id, level + 1),
    ]);
  };

  const roots = inOrder(directories.filter(({ parentDir }) => !parentDir));

  return [
    ...roots.filter(({ id }) => !children.has(id)).map(root => ({ ...root, level: 0, offset: 1 })),
    ...roots
      .filter(({ id }) => children.has(id))
      .flatMap(root => [{ ...root, level: 0, offset: 0 }, ...subtree(root.id, 1)]),
  ];
};

export const getDirectoriesForOnboarding = (directories: readonly Directory[]) =>
  directories
    .map(({ id, name, parentDir }) => ({ id, name, hasParent: !!parentDir }))
    .sort(ObjectUtil.compare('name'));

/** Each directory followed by those of its ancestors that are not listed yet; none comes twice. */
export const getDirectoriesWithAncestors = (
  directoryIds: readonly number[],
  map: DirectoryMap,
): Directory[] =>
  uniqueBy(
    directoryIds.flatMap(id => (map[id] ? [map[id], ...getParentNodesForDirectory(map, id)] : [])),
    idOf,
  );

/** A directory that the map lacks gives an empty list. */
export const getDirectoryWithDescendants = (directoryId: number, map: DirectoryMap): Directory[] => {
  const directory = map[directoryId];
  if (!directory) return [];
  const joined = Object.values(map).flatMap(one => (one && !one.notPartOf ? one : []));

  return [directory, ...findDescendants(directoryId, joined)];
};
