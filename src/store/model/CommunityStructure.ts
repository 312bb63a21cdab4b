import type { EDirectoryType } from '../../constants';
import { Community } from './Community';

/**
 * The tree over one root. A change works on the shared nodes and gives a new
 * structure, so that a screen sees it; one that does not apply gives the same.
 */
export class CommunityStructure {
  constructor(readonly root: Community) {}

  traverse(list: Community[] = []): Community[] {
    return this.traverseDFS(this.root, list);
  }

  /** Adds the node and its whole subtree, parents before their children. */
  traverseDFS(node: Community | undefined = this.root, list: Community[] = []): Community[] {
    if (!node) return list;
    list.push(node);
    for (const child of node.children) this.traverseDFS(child, list);

    return list;
  }

  /** Looks level by level. */
  findCommunityNode(id: string): Community | undefined {
    const queue = [this.root];
    // The list grows while it is walked.
    for (const node of queue) {
      if (node.id === id) return node;
      queue.push(...node.children);
    }

    return undefined;
  }

  /** A grouping comes with an open slot for its first community. */
  addCommunity(
    parentId: string,
    name: string | undefined,
    isMacroDir: boolean,
    type: EDirectoryType,
    opportunitySize?: number,
  ): CommunityStructure {
    const parent = this.findCommunityNode(parentId);
    if (!parent) return this;

    const added = new Community(isMacroDir, name, parent, opportunitySize, type);
    parent.addChild(added);
    if (isMacroDir) added.addChild(new Community(false, undefined, added, opportunitySize, type));

    return new CommunityStructure(this.root);
  }

  deleteCommunity(id: string): CommunityStructure {
    const parent = this.findCommunityNode(id)?.parent;
    if (!parent) return this;

    parent.children = parent.children.filter(child => child.id !== id);

    return new CommunityStructure(this.root);
  }

  /** Renames by replacement: the node keeps its place and its children but gets a new id. */
  updateCommunity(id: string, name: string): CommunityStructure {
    const old = this.findCommunityNode(id);
    const parent = old?.parent;
    if (!old || !parent) return this;

    const replacement = new Community(old.isMacroDir, name, parent, old.opportunitySize, old.type);
    replacement.children = old.children;
    for (const child of replacement.children) child.parent = replacement;
    parent.children = parent.children.map(child => (child === old ? replacement : child));

    return new CommunityStructure(this.root);
  }
}
