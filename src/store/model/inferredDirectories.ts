import type { Directory, DirectoryMap } from '../../types';
import { getDirectoriesWithAncestors, isTerminal } from './directoryTree';

type Household = { id: number; directories?: readonly Directory[] };

const common = ([first = [], ...others]: number[][]) =>
  first.filter(id => others.every(ids => ids.includes(id)));

/**
 * The directories that a set of families has in common with the reference user,
 * each followed by its ancestors. The first one gives a chat its community's
 * name, so the order matters.
 */
export const simpleGetInferredDirectories = (
  referenceUser: Household,
  users: readonly Household[],
  map: DirectoryMap,
): Directory[] => {
  const own = referenceUser.directories ?? [];
  const sharedBy = (candidates: readonly Directory[]) => {
    const ids = new Set(candidates.map(({ id }) => id));

    return users
      .filter(({ id }) => id !== referenceUser.id)
      .map(({ directories = [] }) => directories.flatMap(({ id }) => (ids.has(id) && map[id] ? id : [])))
      .filter(shared => shared.length > 0);
  };

  const terminals = sharedBy(own.filter(isTerminal));
  const groupings = sharedBy(own.filter(directory => !isTerminal(directory)));
  const candidates = [[...common(terminals), ...common(groupings)], terminals.flat(), groupings.flat()];

  return getDirectoriesWithAncestors(candidates.find(ids => ids.length > 0) ?? [], map);
};
