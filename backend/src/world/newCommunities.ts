/** How schools, clubs, friend groups and their parts come into being. */
import { randomUUID } from 'node:crypto';

import { invalid, refused } from '../refusal';
import {
  DefaultChatSubtype,
  EDirectoryRole,
  EDirectorySourceType,
  EDirectoryStatus,
  EDirectoryType,
  EUserDataSource,
} from '../records';
import type { Caller } from '../api';
import { addChat } from './chats';
import { isClosed } from './directories';
import { emptyProfile } from './directoryProfiles';
import type { Push } from './events';
import { joinCommunity } from './households';
import { giveRole } from './members';
import type { Community, Household, World } from './world';

const slugOf = (name: string) =>
  name
    .toLowerCase()
    .match(/[a-z\d]+/g)
    ?.join('-') ?? 'community';

export const newInviteCode = (name: string) => `${slugOf(name)}-${randomUUID().slice(0, 8)}`;

export const requireFreeName = (name: string, taken: string[]) => {
  if (taken.some(other => other.toLowerCase() === name.toLowerCase())) {
    throw refused('Community name cannot be repeated');
  }
};

type Plan = Pick<
  Community,
  'name' | 'parentDir' | 'isMacroDir' | 'directoryType' | 'directoryOpportunitySize' | 'directoryZipcode'
>;

export const addDirectory = (world: World, creator: Household, plan: Plan): Community => {
  const id = world.nextId();
  const isOpen = !plan.isMacroDir && !isClosed(plan);
  const community: Community = {
    ...plan,
    id,
    directoryStatus: EDirectoryStatus.LIVE,
    directoryCreator: creator.id,
    isOptIn: false,
    allowsInvitations: isOpen,
    inviteCode: isOpen ? newInviteCode(plan.name) : null,
    newsletterEmailAlias: plan.isMacroDir ? null : `${slugOf(plan.name)}-${id}@quillet.tandrel.example`,
    directoryTabSnapshotUrl: null,
    enableCalendarNux: isOpen,
    isCalendarSetupComplete: false,
    _nsVersion: world.versions.next(),
  };
  world.directories.set(id, community);

  if (isOpen) {
    const defaultChatSubtype = DefaultChatSubtype.COMMUNITY;
    addChat(world, { directory: id, defaultChatSubtype, topic: '', isExplicitEveryoneChat: true }, []);
  }
  return community;
};

/** Without this role nobody could manage the tree. */
const makeAdministrator = (world: World, { household, member }: Caller, root: Community) => {
  const { id: directory } = addDirectory(world, household, {
    name: 'Administrators',
    parentDir: root.id,
    isMacroDir: false,
    directoryType: EDirectoryType.ADMIN_ONLY,
    directoryOpportunitySize: -1,
    directoryZipcode: root.directoryZipcode,
  });
  joinCommunity(world, household, directory);

  for (const adult of household.members.filter(({ id }) => id === member)) {
    adult.directoryRoles = [...adult.directoryRoles, { directory, type: EDirectoryRole.ADMIN_ROOT }];
    adult._nsVersion = world.versions.next();
  }
};

type Setup = {
  subdirectories: string[][];
  subdirectoriesWithMembership: string[][];
  subdirectoriesWithAiBuddy: string[][];
  directoryType: EDirectoryType;
  rootOpportunitySize: number;
  defaultTerminalOpportunitySize: number;
  zipcode?: string | null;
  sourceType?: EDirectorySourceType;
};

const keyOf = (path: string[]) => JSON.stringify(path);

const isAmong = (paths: string[][]) => (path: string[]) => paths.map(keyOf).includes(keyOf(path));

/** The path of every node, parents before their children. All is checked here, before anything is made. */
const nodesOf = (setup: Setup): string[][] => {
  const isLeaf = isAmong(setup.subdirectories);
  const starts = setup.subdirectories.flatMap(path => path.map((_, end) => path.slice(0, end + 1)));
  const nodes = [...new Map(starts.map(path => [keyOf(path), path])).values()];
  const parentOf = (path: string[]) => path.slice(0, -1);

  if (nodes.filter(path => path.length === 1).length !== 1) throw invalid('A tree has exactly one root.');
  if (nodes.map(parentOf).some(isLeaf)) throw invalid('A community has nothing below it.');
  if (!setup.subdirectoriesWithMembership.every(isLeaf)) throw invalid('Only new communities can be joined.');
  if (!setup.subdirectoriesWithAiBuddy.every(isAmong(setup.subdirectoriesWithMembership))) {
    throw invalid('A Quillet buddy is a member of the community.');
  }
  for (const path of nodes) {
    const siblings = nodes.filter(
      other => other !== path && keyOf(parentOf(other)) === keyOf(parentOf(path)),
    );
    requireFreeName(
      path.at(-1)!,
      siblings.map(other => other.at(-1)!),
    );
  }
  return nodes;
};

export const setUpStructure = (
  world: World,
  caller: Caller,
  setup: Setup,
): { root: Community; pushes: Push[] } => {
  const { household, member } = caller;
  const nodes = nodesOf(setup);
  const made = new Map<string, Community>();
  const at = (path: string[]) => made.get(keyOf(path))!;

  for (const path of nodes) {
    const isMacroDir = !isAmong(setup.subdirectories)(path);
    const isRoot = path.length === 1;
    const groupingSize = isRoot ? setup.rootOpportunitySize : -1;
    const community = addDirectory(world, household, {
      name: path.at(-1)!,
      parentDir: isRoot ? null : at(path.slice(0, -1)).id,
      isMacroDir,
      directoryType: setup.directoryType,
      directoryOpportunitySize: isMacroDir ? groupingSize : setup.defaultTerminalOpportunitySize,
      directoryZipcode: setup.zipcode || null,
    });
    made.set(keyOf(path), community);
  }

  const root = at(nodes[0]!);
  if (root.isMacroDir) {
    root.directoryProfileEnabled = false;
    root.profile = emptyProfile(world);
    makeAdministrator(world, caller, root);
  }
  if (setup.sourceType === EDirectorySourceType.NEW_USER_SELF_FORMING && !household.flags.hasOnboarded) {
    household.dataSource = EUserDataSource.NEW_DIRECTORY_CREATION;
  }

  const pushes = [
    ...setup.subdirectoriesWithMembership.flatMap(path => joinCommunity(world, household, at(path).id)),
    ...setup.subdirectoriesWithAiBuddy.flatMap(
      path => giveRole(world, household, member, at(path).id, EDirectoryRole.AI_BUDDY).pushes,
    ),
  ];
  return { root, pushes };
};
