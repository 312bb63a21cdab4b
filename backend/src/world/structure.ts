/** Changes to the tree of a school or club, and to who is where in it. */
import { forbidden, invalid, refused } from '../refusal';
import type { EDirectoryType } from '../records';
import { leaveCommunityChats } from './chats';
import { administers, belongsTo, communityOf, isClosed, lineOf, membersOf, rootOf } from './directories';
import type { Push } from './events';
import { joinCommunity } from './households';
import { addDirectory, newInviteCode, requireFreeName } from './newCommunities';
import type { Community, Household, World } from './world';

type Change = { community: Community; pushes: Push[] };

/** For every family that is in the community's school or club at this moment. */
export const treeChanged = (world: World, id: number): Push => ({
  to: membersOf(world, rootOf(world, id)).map(household => household.id),
  event: { actionType: 'all-data-changed' },
  exceptSender: true,
});

const administered = (world: World, household: Household, id: number): Community => {
  if (!administers(world, household, rootOf(world, id))) throw forbidden('This is for administrators.');
  return communityOf(world, id);
};

const childrenOf = (world: World, id: number) =>
  [...world.directories.values()].filter(({ parentDir }) => parentDir === id);

export const createDirectory = (
  world: World,
  household: Household,
  plan: {
    name: string;
    parentDir: number;
    isMacroDir: boolean;
    type?: EDirectoryType;
    opportunitySize: number;
    joinDirectory?: boolean;
  },
): Change => {
  const parent = administered(world, household, plan.parentDir);
  if (!parent.isMacroDir) throw invalid('A community has nothing below it.');
  requireFreeName(
    plan.name,
    childrenOf(world, parent.id).map(({ name }) => name),
  );

  const community = addDirectory(world, household, {
    name: plan.name,
    parentDir: parent.id,
    isMacroDir: plan.isMacroDir,
    directoryType: plan.type ?? parent.directoryType,
    directoryOpportunitySize: plan.opportunitySize,
    directoryZipcode: parent.directoryZipcode,
  });
  const news = plan.joinDirectory ? joinCommunity(world, household, community.id) : [];
  return { community, pushes: [treeChanged(world, community.id), ...news] };
};

export const changeDirectory = (
  world: World,
  household: Household,
  id: number,
  { name, opportunitySize, zipcode }: { name?: string; opportunitySize?: number; zipcode?: string | null },
): Change => {
  const community = administered(world, household, id);
  if (name !== undefined && name !== community.name && community.parentDir !== null) {
    const siblings = childrenOf(world, community.parentDir).filter(other => other !== community);
    requireFreeName(
      name,
      siblings.map(other => other.name),
    );
  }

  community.name = name ?? community.name;
  community.directoryOpportunitySize = opportunitySize ?? community.directoryOpportunitySize;
  if (zipcode !== undefined) community.directoryZipcode = zipcode || null;
  community._nsVersion = world.versions.next();
  return { community, pushes: [treeChanged(world, id)] };
};

export const resetInviteLink = (world: World, household: Household, id: number): Change => {
  const community = administered(world, household, id);
  if (!community.allowsInvitations) throw invalid('Nobody is invited into this directory.');

  community.inviteCode = newInviteCode(community.name);
  community._nsVersion = world.versions.next();
  return { community, pushes: [treeChanged(world, id)] };
};

export const joinDirectory = (world: World, household: Household, id: number): Change => {
  const community = communityOf(world, id);
  if (!belongsTo(world, household).has(rootOf(world, id))) {
    throw forbidden('The family is not in this school or club.');
  }
  if (isClosed(community)) administered(world, household, id);

  return { community, pushes: [...joinCommunity(world, household, id), treeChanged(world, id)] };
};

export const leaveDirectory = (world: World, household: Household, id: number): Push[] => {
  // Taken first: with its last class the family leaves the school, and its other phones must hear of that.
  const news = treeChanged(world, id);
  if (!belongsTo(world, household).has(id)) return [];

  household.joined = household.joined.filter(({ directory }) =>
    lineOf(world, directory).every(above => above.id !== id),
  );
  const remaining = belongsTo(world, household);
  household._nsVersion = world.versions.next();
  for (const member of household.members) {
    member.directories = member.directories.filter(directory => remaining.has(directory));
    member.directoryRoles = member.directoryRoles.filter(({ directory }) => remaining.has(directory));
    member._nsVersion = household._nsVersion;
  }
  return [news, ...leaveCommunityChats(world, household)];
};

const requireDeletable = (world: World, { id, parentDir }: Community) => {
  if (parentDir === null) throw refused('Only Team Tandrel can delete a whole school or club.');
  if (childrenOf(world, id).length > 0) throw refused('Only an empty grouping can be deleted.');
  if (membersOf(world, id).some(({ isActive }) => isActive)) {
    throw refused('A community with active families cannot be deleted.');
  }
};

const deleteChatsOf = (world: World, id: number) => {
  const chats = [...world.chats.values()].filter(({ directory }) => directory === id).map(chat => chat.id);

  for (const tools of [world.fyis, world.careAsks, world.careOffers, world.careSwaps]) {
    for (const tool of [...tools.values()]) {
      const isOfCommunity =
        'startDate' in tool ? tool.directory === id : chats.includes(tool.parentGroupChat ?? 0);
      if (!isOfCommunity) continue;
      tools.delete(tool.id);
      if (tool.toolChat) world.chats.delete(tool.toolChat);
    }
  }
  for (const chat of chats) world.chats.delete(chat);
};

export const deleteDirectory = (world: World, household: Household, id: number): Push[] => {
  requireDeletable(world, administered(world, household, id));
  const news = treeChanged(world, id);
  const root = communityOf(world, rootOf(world, id));

  for (const invited of membersOf(world, id)) leaveDirectory(world, invited, id);
  deleteChatsOf(world, id);
  if (root.profile) {
    root.profile.links = root.profile.links?.filter(({ targetDirectory }) => targetDirectory !== id);
    root.profile.files = root.profile.files?.filter(({ targetDirectory }) => targetDirectory !== id);
  }
  world.directories.delete(id);
  root._nsVersion = world.versions.next();
  return [news];
};
