import { EDirectoryType } from '../../constants';
import type { Directory, DirectoryMap } from '../../types';
import { Community } from './Community';
import { CommunityStructure } from './CommunityStructure';

/** An open slot for a community, or for a grouping with its first community. */
const addSlot = (parent: Community, isMacroDir: boolean, type: EDirectoryType): Community => {
  const slot = new Community(isMacroDir, undefined, parent, undefined, type);
  parent.addChild(slot);

  return slot;
};

const newRoot = (name: string, type: EDirectoryType) => new Community(true, name, undefined, undefined, type);

export const getBaseCommunityStructureForElementary = (rootName: string): CommunityStructure => {
  const root = newRoot(rootName, EDirectoryType.ELEMENTARY);
  addSlot(addSlot(root, true, root.type), false, root.type);

  return new CommunityStructure(root);
};

export const getBaseCommunityStructureForPreSchoolAndTeam = (
  rootName: string,
  hasSingleLevel: boolean,
  type: EDirectoryType,
): CommunityStructure => {
  const root = newRoot(rootName, type);
  addSlot(hasSingleLevel ? root : addSlot(root, true, type), false, type);

  return new CommunityStructure(root);
};

/** The stored tree, with an open slot wherever a grouping or community can be added. */
export const getCommunityStructureForRoot = (
  rootDirectory: Directory,
  map: DirectoryMap,
): CommunityStructure => {
  const toNode = ({ id, ...directory }: Directory, isMacroDir: boolean, parent?: Community) =>
    new Community(
      isMacroDir,
      directory.name,
      parent,
      directory.directoryOpportunitySize,
      directory.directoryType,
      String(id),
    );

  const expand = (node: Community) => {
    // The keys of the map are ids, so its values come in ascending order.
    for (const directory of Object.values(map)) {
      if (String(directory?.parentDir) !== node.id || !directory) continue;
      const child = toNode(directory, directory.isMacroDir, node);
      node.addChild(child);
      expand(child);
    }
    if (node.isTerminal()) return;

    const { children, type } = node;
    const groupings = children.filter(child => child.isMacro());
    if (groupings.some(({ name }) => name) && groupings.every(({ name }) => name)) {
      addSlot(addSlot(node, true, type), false, type);
    }
    if (!children.some(child => child.isTerminal() && !child.name)) addSlot(node, false, type);
  };

  const root = toNode(rootDirectory, true);
  expand(root);

  return new CommunityStructure(root);
};
