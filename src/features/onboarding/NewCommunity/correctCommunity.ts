import { EDirectoryType } from '../../../constants';
import type { DirectoryStructureSetup } from '../../../services';
import type { AppThunk } from '../../../store';
import { DirectoryAction } from '../../../store/actions';
import {
  getCommunityStructureForRoot,
  getNamedNodes,
  pathOf,
  toDirectory,
  UNKNOWN_SIZE,
} from '../../../store/model';
import { select } from '../../../store/selectors';
import type { Directory, DirectoryNotPartOf } from '../../../types';
import { ObjectUtil } from '../../../utils';

type Setup = DirectoryStructureSetup;

const { createAndMaybeJoin, deleteDirectory, leaveDirectory, updateAndMaybeJoinOrLeave } = DirectoryAction;

/** Names a place in the tree, whatever the root is called. */
const keyOf = ([, ...names]: string[], isMacroDir = false) => JSON.stringify([names, isMacroDir]);

const toNode = (path: string[], isMacroDir: boolean) => ({
  name: path.at(-1) ?? '',
  isMacroDir,
  key: keyOf(path, isMacroDir),
  parent: keyOf(path.slice(0, -1), true),
});

/** Parents first; a grouping comes with each of its communities. */
const nodesOf = ({ subdirectories }: Setup) =>
  subdirectories.flatMap(path =>
    path.map((_, level) => toNode(path.slice(0, level + 1), level < path.length - 1)),
  );

const correctTree =
  (root: Directory, wanted: Setup, sent: Setup[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { directoryType: type } = root;
    const map = select.selfUser.directoryMap(getState());
    const stored = getNamedNodes(getCommunityStructureForRoot(root, map))
      .filter(node => node.type === type)
      .map(node => ({ id: Number(node.id), ...toNode(pathOf(node), node.isMacroDir) }));
    const ids = new Map(stored.map(({ key, id }) => [key, id]));
    const nodes = nodesOf(wanted);
    const keys = nodes.map(({ key }) => key);
    const sentKeys = sent.flatMap(nodesOf).map(({ key }) => key);
    // What others have added since stays.
    const unwanted = stored.filter(({ key }) => sentKeys.includes(key) && !keys.includes(key));

    // A community that another one replaces beside it has been renamed.
    for (const { key, parent, isMacroDir } of nodes) {
      const renamed = unwanted.findIndex(old => !old.isMacroDir && old.parent === parent);
      if (isMacroDir || ids.has(key) || renamed < 0) continue;
      for (const { id } of unwanted.splice(renamed, 1)) ids.set(key, id);
    }

    // Children first, and before anything new, which may have the same name.
    for (const { id, isMacroDir } of unwanted.reverse()) {
      if (!isMacroDir && !map[id]?.notPartOf) await dispatch(leaveDirectory(id));
      await dispatch(deleteDirectory(id));
    }

    const size = wanted.defaultTerminalOpportunitySize;
    for (const { key, name, isMacroDir, parent } of nodes) {
      const id = ids.get(key);
      const isJoined = wanted.subdirectoriesWithMembership.some(path => keyOf(path) === key);

      if (!id) {
        const opportunitySize = (!isMacroDir && size) || UNKNOWN_SIZE;
        const body = { name, isMacroDir, opportunitySize, type, parentDir: ids.get(parent) ?? root.id };
        ids.set(key, (await dispatch(createAndMaybeJoin(body, isJoined))).id);
      } else if (!isMacroDir) {
        const { name: storedName, notPartOf } = map[id] ?? {};
        if (!size && name === storedName && isJoined === !notPartOf) continue;
        await dispatch(updateAndMaybeJoinOrLeave(id, { name, opportunitySize: size }, isJoined));
      }
    }
  };

/** Brings a new community to what is wanted now, as far as families can. Fails where that is not all of it. */
export const correctCommunity =
  (made: DirectoryNotPartOf, wanted: Setup, sent: Setup[]): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { subdirectories, subdirectoriesWithAiBuddy = [], directoryType, zipcode } = wanted;
    const name = subdirectories[0]?.[0];

    if (made.isMacroDir && directoryType !== EDirectoryType.FRIEND) {
      const root = select.selfUser.directoryById(getState(), made.id) ?? toDirectory(made);
      await dispatch(updateAndMaybeJoinOrLeave(root.id, { name, zipcode }));
      await dispatch(correctTree(root, wanted, sent));
      // Another kind that was asked for before has been told of.
      const isKindSettled = [made.type, sent[0]?.directoryType].includes(directoryType);
      if (isKindSettled && subdirectoriesWithAiBuddy.length === 0) return;
    }
    // Nobody administers a friend group.
    else if (ObjectUtil.isEqual([made.type, made.name, made.zipcode], [directoryType, name, zipcode])) return;

    throw new Error('A new community cannot be corrected in every point');
  };
