/** The rules by which a new tree is drawn: wherever a name can go next, there is an open slot. */
import { NumberConstant } from '../../constants';
import type { Community } from './Community';
import type { CommunityStructure } from './CommunityStructure';

const { DIRECTORY_NAME_MIN } = NumberConstant;

/** Why the name cannot stand beside these others, if it cannot. */
export const getRepetitionError = (name: string, taken: readonly (string | undefined)[]) =>
  taken.some(other => other?.toLowerCase() === name.trim().toLowerCase())
    ? 'Community name cannot be repeated'
    : undefined;

/** The node's own name counts as taken, so a change of letter case alone is refused. */
const getNameError = (name: string, parent: Community) =>
  name.length < DIRECTORY_NAME_MIN
    ? `Community name must be at least ${DIRECTORY_NAME_MIN} characters`
    : getRepetitionError(
        name,
        parent.children.map(child => child.name),
      );

const withGroupingSlot = (structure: CommunityStructure, parent: Community) =>
  parent.children.every(({ name }) => name)
    ? structure.addCommunity(parent.id, '', true, parent.type)
    : structure;

/** An empty text, the name it has already and a node that is gone change nothing, and are no error. */
export const nameNode = (
  structure: CommunityStructure,
  id: string,
  text: string,
): { structure: CommunityStructure; error?: string } => {
  const node = structure.findCommunityNode(id);
  const parent = node?.parent;
  const name = text.trim();
  if (!node || !parent || !name || name === node.name) return { structure };

  const error = getNameError(name, parent);
  if (error) return { structure, error };

  const renamed = structure.updateCommunity(id, name);
  if (!node.isTerminalPlaceholder()) return { structure: renamed };

  const withSlot = renamed.addCommunity(parent.id, '', false, node.type);

  return { structure: parent.parent ? withGroupingSlot(withSlot, parent.parent) : withSlot };
};

export const removeNode = (structure: CommunityStructure, node: Community): CommunityStructure =>
  (node.isMacro() && node.parent ? withGroupingSlot(structure, node.parent) : structure).deleteCommunity(
    node.id,
  );

export const getNamedNodes = (structure: CommunityStructure) =>
  structure.traverse().filter(({ name }) => name);

/** No named grouping is empty, and neither is the root. */
export const isReadyForSetup = (structure: CommunityStructure) =>
  getNamedNodes(structure).every(node => node.isTerminal() || node.children.some(({ name }) => name));
