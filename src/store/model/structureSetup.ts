import { EDirectoryType, type EDirectorySourceType } from '../../constants';
import type { DirectoryStructureSetup } from '../../services';
import type { Community } from './Community';

/** What stands for a number of families that nobody has given. */
export const UNKNOWN_SIZE = -1;

/** The names from the root down to the node. */
export const pathOf = ({ parent, name = '' }: Community): string[] => [
  ...(parent ? pathOf(parent) : []),
  name,
];

type Origin = { zipcode: string; sourceType: EDirectorySourceType };

/** A tree of a single branch, whose end the family joins. A friend group is a root alone, and never grows. */
export const getBranchSetup = (
  path: string[],
  directoryType: EDirectoryType,
  origin: Origin,
): DirectoryStructureSetup => ({
  subdirectories: [path],
  subdirectoriesWithMembership: [path],
  directoryType,
  isStructureComplete: directoryType === EDirectoryType.FRIEND,
  rootOpportunitySize: UNKNOWN_SIZE,
  ...origin,
});

/** The paths follow the order of `nodes`; a grouping travels only within those of its communities. */
export const getTreeSetup = (
  nodes: Community[],
  joined: Community[],
  buddyOf: Pick<Community, 'id'> | undefined,
  origin: Origin,
): DirectoryStructureSetup => {
  const root = nodes.find(node => node.isMacro() && node.isRoot());
  if (!root) throw new Error('The tree has no grouping at its root');
  const communities = nodes.filter(node => node.isTerminal());

  return {
    subdirectories: communities.map(pathOf),
    subdirectoriesWithMembership: communities
      .filter(({ id }) => joined.some(own => own.id === id))
      .map(pathOf),
    subdirectoriesWithAiBuddy: communities.filter(({ id }) => id === buddyOf?.id).map(pathOf),
    directoryType: root.type,
    isStructureComplete: false,
    rootOpportunitySize: UNKNOWN_SIZE,
    ...origin,
  };
};
