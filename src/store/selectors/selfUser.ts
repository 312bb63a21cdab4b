import { weakMapMemoize } from 'reselect';

import { allDirectories, EDirectoryStatus, FamilyMemberType } from '../../constants';
import type { Directory, FamilyMember, PseudoDirectory } from '../../types';
import { indexById, ObjectUtil } from '../../utils';
import {
  findDescendants,
  getCommunityName,
  getDirectoriesByRoot,
  getKnownTerminals,
  getNotSelfRootDirectory,
  getRootDirectory,
  getTreeForDir,
  isAdminInRoot,
  isInvitationsAllowedForDirectory,
  isTerminal,
  isTerminalEligibleForChildToJoin,
  isUserAIBuddyInDirectory,
  toDirectory,
} from '../model';
import type { RootState } from '../types';
import { appState } from './appState';
import { createSelector, createSelectorWeakMap } from './createSelector';
import { userFlags } from './userFlags';

const byName = ObjectUtil.compare<Directory>('name');

// The household

const noMembers: FamilyMember[] = [];

const data = (state: RootState) => state.user;
const id = (state: RootState) => state.user.id;
const members = (state: RootState) => state.user.familyMembers ?? noMembers;

const children = createSelector([members], all => all.filter(({ type }) => type === FamilyMemberType.CHILD));
const adults = createSelector([members], all => all.filter(({ type }) => type === FamilyMemberType.ADULT));

const sortedChildren = createSelectorWeakMap(
  [
    children,
    (_: RootState, key?: string) => key,
    (_: RootState, _key?: string, isWanted?: (child: FamilyMember) => boolean) => isWanted,
  ],
  (all, key = 'dateOfBirth', isWanted = () => true) => all.filter(isWanted).sort(ObjectUtil.compare(key)),
);

const firstCreatedChild = createSelector(
  [children],
  all => [...all].sort(ObjectUtil.compare('createdTs'))[0],
);

/** The person who holds this phone. */
const signedInMember = createSelector([adults], all =>
  all.find(({ matchesAccessToken }) => matchesAccessToken),
);

/** Who else signs in to this account. */
const partnerNames = createSelector([adults], all =>
  all
    .filter(
      ({ matchesAccessToken, approvedPhone, phoneHasAccountAccess }) =>
        !matchesAccessToken && approvedPhone && phoneHasAccountAccess,
    )
    .map(({ name }) => name)
    .join(' and '),
);

const otherParentSelector = createSelectorWeakMap(
  [adults, (_: RootState, needsPhone?: boolean) => needsPhone],
  (all, needsPhone) =>
    all.find(
      ({ createdViaImport, matchesAccessToken, approvedPhone }) =>
        createdViaImport && !matchesAccessToken && (!needsPhone || approvedPhone),
    ),
);

const createdViaImportIssuesFlowsEligible = createSelector(
  [adults],
  all =>
    all.filter(
      ({ createdViaImport, approvedPhone, matchesAccessToken }) =>
        createdViaImport && approvedPhone && !matchesAccessToken,
    ).length === 1,
);

// The communities

const directories = createSelector([(state: RootState) => state.user.directories], joined =>
  [...(joined ?? [])].sort(byName),
);

const directoriesNotPartOf = createSelector(
  [(state: RootState) => state.user.directoriesNotPartOf],
  notJoined =>
    (notJoined ?? []).map(directory => ({ ...toDirectory(directory), notPartOf: true })).sort(byName),
);

const directoryMap = createSelector([directories, directoriesNotPartOf], (joined, notJoined) =>
  indexById([...joined, ...notJoined]),
);

const directoryById = (state: RootState, directoryId: number | null | undefined): Directory | null =>
  (directoryId && directoryMap(state)[directoryId]) || null;

/** As screens name it; empty while there is none. */
const communityName = (
  state: RootState,
  community: Pick<Directory, 'id' | 'name'> | null | undefined,
): string => (community ? getCommunityName(community, directoryMap(state)) : '');

const rootDirectories = createSelector([directories], all => all.filter(({ parentDir }) => !parentDir));
const optedInRootDirectories = createSelector([rootDirectories], roots =>
  roots.filter(({ isOptIn }) => isOptIn),
);
const terminalDirectories = createSelector([directories], all => all.filter(isTerminal));
const macroDirectories = createSelector([directories], all => all.filter(({ isMacroDir }) => isMacroDir));

const aiBuddyTerminalDirectories = createSelector(
  [terminalDirectories, data, userFlags.data],
  (terminals, user, flags) =>
    terminals.filter(terminal => isUserAIBuddyInDirectory(user, flags, terminal.id)),
);

const firstDirectory = (state: RootState) => directories(state)[0] ?? null;

type ChildrenByParent = Readonly<Record<string, Directory[] | undefined>>;

/** Gives the selector for the wanted kinds; the roots stand under "NO_PARENT". */
const directoriesByParentMap = weakMapMemoize((withGroupings = false, withNotPartOf = false) =>
  createSelector([directories, directoriesNotPartOf], (joined, notJoined): ChildrenByParent => {
    const children: Record<string, Directory[]> = {};
    for (const directory of withNotPartOf ? [...joined, ...notJoined].sort(byName) : joined) {
      if (withGroupings || isTerminal(directory)) {
        (children[directory.parentDir || 'NO_PARENT'] ??= []).push(directory);
      }
    }

    return children;
  }),
);

const childTerminalDirectories = createSelectorWeakMap(
  [members, directoryMap, (_: RootState, memberId: number) => memberId],
  (all, map, memberId) =>
    getKnownTerminals(all.find(member => member.id === memberId)?.directories ?? [], map),
);

const joinedDirectoriesWithNoAssociatedChildren = createSelector(
  [children, terminalDirectories],
  (ownChildren, terminals) => {
    if (ownChildren.length === 0) return [];
    const joinedByChildren = new Set(ownChildren.flatMap(child => child.directories ?? []));

    return terminals
      .filter(terminal => isTerminalEligibleForChildToJoin(terminal) && !joinedByChildren.has(terminal.id))
      .sort(ObjectUtil.compare('-joinedTs'));
  },
);

/** What the tabs show. All communities, or one that the household no longer sees, are the only root, if it is one. */
const selectedDirectory = createSelector(
  [appState.tabsSelectedDirectory, directoryMap, rootDirectories],
  (selection, map, roots): Directory | PseudoDirectory => {
    const [onlyRoot] = roots.length === 1 ? roots : [];

    return (selection && map[selection.id]) ?? onlyRoot ?? allDirectories;
  },
);

const allDirectoriesInTree = createSelectorWeakMap(
  [directoryMap, directoriesByParentMap(true), (_: RootState, directoryId: number) => directoryId],
  (map, childrenByParent, directoryId) => getTreeForDir(directoryId, map, childrenByParent),
);

const rootForDirectoryId = (state: RootState, directoryId: number): Directory | undefined => {
  const map = directoryMap(state);

  return map[directoryId] && map[getRootDirectory(directoryId, map)];
};

// Where one may join or invite

const directoriesOfFriends = createSelector(
  [(state: RootState) => state.friends],
  friends => new Set(friends.flatMap(({ user }) => (user.directories ?? []).map(directory => directory.id))),
);

/** An administrator sees everything below the root, others what friends have joined next to their own places. */
const eligibleDirectoriesNotPartOf = createSelectorWeakMap(
  [
    directoriesNotPartOf,
    directories,
    members,
    directoryMap,
    directoriesOfFriends,
    (_: RootState, adminRootsOnly?: boolean) => adminRootsOnly,
    (_: RootState, _adminRootsOnly?: boolean, rootId?: number) => rootId,
    (_: RootState, _adminRootsOnly?: boolean, _rootId?: number, terminalsOnly?: boolean) => terminalsOnly,
  ],
  (notJoined, joined, ownMembers, map, friendsAreIn, adminRootsOnly, rootId, terminalsOnly) => {
    const joinedByRoot = getDirectoriesByRoot(joined);

    return notJoined.filter(directory => {
      const root = getNotSelfRootDirectory(directory.id, map);
      if ((terminalsOnly && directory.isMacroDir) || (rootId && root !== rootId)) return false;
      if (isAdminInRoot(joined, ownMembers, root)) return true;
      if (adminRootsOnly || directory.directoryStatus === EDirectoryStatus.TRANSITIONED) return false;

      const { parentDir } = directory;
      const isNextToOwn = !parentDir || parentDir === root || !!joinedByRoot[root ?? 0]?.includes(parentDir);

      return isNextToOwn && friendsAreIn.has(directory.id);
    });
  },
);

const joinableAndJoined = createSelector(
  [(state: RootState) => eligibleDirectoriesNotPartOf(state), directories],
  (joinable, joined) => [...joinable, ...joined],
);

const eligibleTerminalsForInvitations = createSelector(
  [joinableAndJoined, data, directoryMap],
  (candidates, user, map) =>
    candidates.filter(
      directory => isTerminal(directory) && isInvitationsAllowedForDirectory(user, directory, map, false),
    ),
);

const eligibleTerminalsByMacroForInvitations = createSelectorWeakMap(
  [
    joinableAndJoined,
    eligibleTerminalsForInvitations,
    (_: RootState, groupingId: number | null | undefined) => groupingId,
  ],
  (candidates, terminals, groupingId) => {
    const grouping = candidates.find(({ id, isMacroDir }) => isMacroDir && id === groupingId);
    const below = grouping ? findDescendants(grouping.id, candidates) : [];

    return terminals.filter(({ id }) => below.some(directory => directory.id === id));
  },
);

/** The signed-in household and its place in the communities. */
export const selfUser = {
  data,
  isValid: (state: RootState) => !!state.user.id,
  id,
  members,
  children,
  adults,
  sortedChildren,
  firstCreatedChild,
  signedInMember,
  partnerNames,
  otherParentSelector,
  createdViaImportIssuesFlowsEligible,
  directories,
  directoriesNotPartOf,
  directoryMap,
  directoryById,
  communityName,
  rootDirectories,
  optedInRootDirectories,
  terminalDirectories,
  macroDirectories,
  aiBuddyTerminalDirectories,
  firstDirectory,
  firstDirectoryId: (state: RootState) => firstDirectory(state)?.id,
  directoriesByParentMap,
  childTerminalDirectories,
  joinedDirectoriesWithNoAssociatedChildren,
  selectedDirectory,
  allDirectoriesInTree,
  rootForDirectoryId,
  eligibleDirectoriesNotPartOf,
  eligibleTerminalsForInvitations,
  eligibleTerminalsByMacroForInvitations,
};
