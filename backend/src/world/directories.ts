import { settings } from '../../../src/config/settings';
import { forbidden, notFound } from '../refusal';
import {
  EDirectoryRole,
  EDirectoryStatus,
  EDirectoryType,
  type Directory,
  type DirectoryNotPartOf,
} from '../records';
import type { Community, Household, World } from './world';

export const communityOf = (world: World, id: number): Community => {
  const community = world.directories.get(id);
  if (!community) throw notFound('community');
  return community;
};

/** The community and everything above it, nearest first. */
export const lineOf = (world: World, id: number): Community[] => {
  const community = communityOf(world, id);
  return community.parentDir === null ? [community] : [community, ...lineOf(world, community.parentDir)];
};

export const rootOf = (world: World, id: number) => lineOf(world, id).at(-1)!.id;

/** Whoever belongs to a class belongs to its grade and its school. */
export const belongsTo = (world: World, household: Household): Set<number> =>
  new Set(household.joined.flatMap(joined => lineOf(world, joined.directory).map(({ id }) => id)));

/** The community, for a household that belongs to it. */
export const communityFor = (world: World, household: Household, id: number): Community => {
  const community = communityOf(world, id);
  if (!belongsTo(world, household).has(id)) throw forbidden('The family does not belong to this community.');
  return community;
};

export const membersOf = (world: World, directory: number): Household[] =>
  [...world.households.values()].filter(household => belongsTo(world, household).has(directory));

export const sharesCommunity = (world: World, communities: Set<number>, other: Household) =>
  [...belongsTo(world, other)].some(id => communities.has(id));

export const holdsRole = (household: Household, role: EDirectoryRole, directory: number) =>
  household.members.some(member =>
    member.directoryRoles.some(held => held.type === role && held.directory === directory),
  );

/** Administration of a school or club is a role on its child for administrators. */
export const administers = (world: World, household: Household, root: number) =>
  [...world.directories.values()].some(
    ({ id, parentDir, directoryType }) =>
      parentDir === root &&
      directoryType === EDirectoryType.ADMIN_ONLY &&
      holdsRole(household, EDirectoryRole.ADMIN_ROOT, id),
  );

/** The communities that a household has joined, and all those of the schools and clubs that it administers. */
export const joinedOrAdministered = (world: World, household: Household): Set<number> => {
  const joined = belongsTo(world, household);
  const roots = [...joined].filter(id => administers(world, household, id));
  const administered = [...world.directories.keys()].filter(id => roots.includes(rootOf(world, id)));

  return new Set([...joined, ...administered]);
};

export const mayInvite = (world: World, household: Household, community: Community) =>
  Boolean(community.allowsInvitations) &&
  (belongsTo(world, household).has(community.id) ||
    administers(world, household, rootOf(world, community.id)));

export const buddiesOf = (world: World, directory: number) =>
  [...world.households.values()].filter(household =>
    holdsRole(household, EDirectoryRole.AI_BUDDY, directory),
  );

const inviteLink = ({ inviteCode }: Community) =>
  inviteCode && `https://${settings.attributionDomains[0]}/c/${inviteCode}`;

/** A grade or school is joined with the first class below it. */
const joinedTsOf = (world: World, household: Household, community: number) =>
  household.joined
    .filter(({ directory }) => lineOf(world, directory).some(({ id }) => id === community))
    .map(({ joinedTs }) => joinedTs)
    .sort()[0];

/** One community as the household's own list spells it. */
export const ownDirectory = (world: World, household: Household, community: Community): Directory => {
  const { inviteCode, ...record } = community;
  const own = household.joined.find(({ directory }) => directory === community.id);

  return {
    ...record,
    directoryInviteLink: inviteLink(community),
    aiBuddyCount: buddiesOf(world, community.id).length,
    joinedTs: joinedTsOf(world, household, community.id),
    hasStartedCalendarSetup: own?.hasStartedCalendarSetup ?? false,
    hasFinishedCalendarSetup: own?.hasFinishedCalendarSetup ?? false,
  };
};

/** The communities of a household as it sees them itself, with everything above them. */
export const ownDirectories = (world: World, household: Household): Directory[] =>
  [...belongsTo(world, household)].map(id => ownDirectory(world, household, communityOf(world, id)));

/** The same as other families see them: nothing that lets one in, or that is for members only. */
export const shownDirectories = (world: World, household: Household): Directory[] =>
  [...belongsTo(world, household)].map(id => {
    const {
      inviteCode,
      newsletterEmailAlias,
      directoryTabSnapshotUrl,
      profile,
      directoryGoogleCalendarPublicUrl,
      directoryGoogleCalendarIcalPublicUrl,
      directoryGoogleCalendarShareableLink,
      ...record
    } = communityOf(world, id);
    return { ...record, joinedTs: joinedTsOf(world, household, id) };
  });

/** For the administrators or the staff only. */
export const isClosed = ({ directoryType }: Pick<Community, 'directoryType'>) =>
  [EDirectoryType.ADMIN_ONLY, EDirectoryType.STAFF_ONLY].includes(directoryType);

/** One community as the list of those that a household has not joined spells it. */
export const notJoinedDirectory = (
  world: World,
  household: Household,
  community: Community,
): DirectoryNotPartOf => {
  const {
    inviteCode,
    newsletterEmailAlias,
    directoryTabSnapshotUrl,
    directoryType: type,
    directoryStatus: status = EDirectoryStatus.LIVE,
    directoryOpportunitySize: opportunitySize = -1,
    directoryZipcode: zipcode = null,
    ...record
  } = community;
  const isAdministrator = administers(world, household, rootOf(world, community.id));

  return {
    ...record,
    type,
    status,
    opportunitySize,
    zipcode,
    aiBuddyCount: buddiesOf(world, community.id).length,
    directoryInviteLink: isAdministrator ? inviteLink(community) : null,
  };
};

/** The rest of the schools and clubs that a household belongs to, which it sees without having joined. */
export const directoriesNotPartOf = (world: World, household: Household): DirectoryNotPartOf[] => {
  const joined = belongsTo(world, household);

  return [...world.directories.values()].flatMap(community => {
    const root = rootOf(world, community.id);
    if (joined.has(community.id) || !joined.has(root)) return [];
    if (isClosed(community) && !administers(world, household, root)) return [];
    return notJoinedDirectory(world, household, community);
  });
};
