import { forbidden, invalid, notFound, Refusal, refused } from '../refusal';
import { EUserDataSource, FamilyMemberType, type UserFlags } from '../records';
import { belongsTo, communityOf, mayInvite } from './directories';
import { enterCommunityChats, leaveAllChats, type Actor } from './chats';
import { dropOutOfEverything } from './droppingOut';
import { householdChanged, neighboursOf, ownRecordChanged, publicRecordChanged, type Push } from './events';
import { placeFirstChild } from './firstChild';
import { addMember, requireFreePhone } from './members';
import { areNeighbours, householdOf, userByNumber } from './profiles';
import { endSessions } from './sessions';
import type { Household, World } from './world';

/** A hint shows while its count is below its limit. */
const unseenHints: UserFlags = {
  eventCreationOnboardingNumShown: 0,
  eventCreationOnboardingLimit: 1,
  careAskOnboardingNumShown: 0,
  careAskOnboardingLimit: 1,
  careOfferOnboardingNumShown: 0,
  careOfferOnboardingLimit: 1,
  careSwapOnboardingNumShown: 0,
  careSwapOnboardingLimit: 1,
  communityFyiFaqNumShown: 0,
  communityFyiFaqLimit: 1,
  finalReviewConfirmationNumShown: 0,
  finalReviewConfirmationLimit: 2,
  directoryChatOnboardingNumShown: 0,
  directoryChatOnboardingLimit: 1,
  dismissedVerifyEmailBannerNumShown: 0,
  dismissedVerifyEmailBannerLimit: 3,
};

export const addHousehold = (world: World, record: Partial<Household> = {}): Household => {
  const household: Household = {
    id: world.nextId(),
    familyName: '',
    isActive: false,
    dataSource: EUserDataSource.UNKNOWN,
    timezone: '',
    profilePhotoUrl: null,
    homeAddress: null,
    allMembersListed: false,
    pets: null,
    noPets: false,
    sicknessPolicy: null,
    askUsAbout: null,
    joinUsIn: null,
    canHelpWith: null,
    members: [],
    joined: [],
    flags: {
      ...unseenHints,
      hasOnboarded: false,
      onboardedTs: null,
      hasFinishedFamilyMembers: false,
      enablePhotoPosts: true,
      enableA10yHistory: false,
      enableNewsletterFyis: true,
      enableNewsletterSummaries: true,
      enableReviewNags: false,
      reviewNagMinuteInterval: 7 * 24 * 60,
      hasSeenReviewPrompt: false,
      dismissedProfileCompletionWizard: false,
      refreshVersion: 1,
      notificationsControlDailyActivityEnabled: true,
      notificationsControlWeeklyEmailEnabled: true,
      notificationsControlUpcomingOneDayEnabled: true,
      notificationsControlUpcomingSevenDayEnabled: true,
      notificationsControlImportedGcalEvents: true,
      _nsVersion: world.versions.next(),
    },
    bonds: new Map(),
    found: new Set(),
    _nsVersion: world.versions.next(),
    ...record,
  };
  world.households.set(household.id, household);
  return household;
};

export const changeHousehold = (world: World, household: Household, changes: Partial<Household>): Push[] => {
  Object.assign(household, changes, { _nsVersion: world.versions.next() });
  const isPrivate = Object.keys(changes).every(field => field === 'timezone');
  return isPrivate ? [ownRecordChanged(household)] : householdChanged(world, household);
};

export const changeFlags = (world: World, household: Household, changes: Partial<UserFlags>): Push[] => {
  const finishes = Boolean(changes.hasFinishedFamilyMembers) && !household.flags.hasOnboarded;
  Object.assign(
    household.flags,
    changes,
    finishes && { hasOnboarded: true, onboardedTs: world.clock.stamp() },
    { _nsVersion: world.versions.next() },
  );
  if (!finishes) return [ownRecordChanged(household)];

  placeFirstChild(world, household);
  household.isActive = true;
  household._nsVersion = world.versions.next();
  return [
    ownRecordChanged(household),
    {
      to: neighboursOf(world, household),
      event: {
        actionType: 'user-signed-up',
        actionUserId: household.id,
        actionProfileImageUrl: household.profilePhotoUrl ?? undefined,
      },
      alert: { title: household.familyName, body: 'just joined Tandrel. Say hello!' },
    },
  ];
};

export const setBond = (
  world: World,
  household: Household,
  friend: Household,
  changes: { isFavorite?: boolean; isBlocked?: boolean },
): Push[] => {
  household.bonds.set(friend.id, {
    isFavorite: false,
    isBlocked: false,
    ...household.bonds.get(friend.id),
    ...changes,
    _nsVersion: world.versions.next(),
  });
  return [
    {
      to: [household.id],
      event: { actionType: 'friend-details-changed', actionUserId: friend.id },
      exceptSender: true,
    },
  ];
};

/** Nobody's right is asked here. */
export const joinCommunity = (
  world: World,
  household: Household,
  directory: number,
  joinedTs = world.clock.stamp(),
): Push[] => {
  if (household.joined.some(joined => joined.directory === directory)) return [];
  household.joined.push({ directory, joinedTs });
  household._nsVersion = world.versions.next();
  return enterCommunityChats(world, household, joinedTs);
};

const joinAndTell = (world: World, household: Household, directory: number): Push[] => {
  joinCommunity(world, household, directory);
  return [
    { to: [household.id], event: { actionType: 'all-data-changed' }, exceptSender: true },
    publicRecordChanged(world, household),
  ];
};

/** Whose number this is, or nobody. */
export const findByNumber = (world: World, seeker: Household, phone: unknown) => {
  const found = [...world.households.values()].find(({ members }) =>
    members.some(({ approvedPhone }) => approvedPhone && approvedPhone === phone),
  );
  if (!found) return null;

  seeker.found.add(found.id);
  return userByNumber(world, seeker, found);
};

export const addToCommunity = (
  world: World,
  inviting: Household,
  invited: number,
  directory: number,
): Push[] => {
  const community = communityOf(world, directory);
  if (invited === inviting.id) throw forbidden('A family joins a community by its invite link.');
  if (!mayInvite(world, inviting, community)) throw forbidden('You may not invite into this community.');
  const family = householdOf(world, invited);
  // Ids are easily guessed, and whoever is added shows its address and children.
  if (!areNeighbours(world, inviting, family) && !inviting.found.has(invited)) {
    throw refused('You share no community with this family. Please invite it by its phone number.', 403);
  }
  return joinAndTell(world, family, directory);
};

export const joinByCode = (world: World, household: Household, user: number, code: string): Push[] => {
  const community = [...world.directories.values()].find(({ inviteCode }) => inviteCode === code);
  if (user !== household.id) throw forbidden('An invite link is for oneself.');
  if (!community) {
    throw new Refusal(403, {
      detail: 'Unknown invite code.',
      userError: 'This invite link no longer works. Please ask for a new one.',
    });
  }
  if (!household.flags.hasOnboarded && belongsTo(world, household).size === 0) {
    household.dataSource = EUserDataSource.WHATSAPP_STYLE_LINK;
  }
  return joinAndTell(world, household, community.id);
};

export const inviteNewFamily = (
  world: World,
  inviting: Household,
  person: {
    firstName: string;
    lastName: string;
    phone: string;
    familyName?: string | null;
    directory: number;
  },
): { household: Household; pushes: Push[] } => {
  if (!mayInvite(world, inviting, communityOf(world, person.directory))) {
    throw forbidden('You may not invite into this community.');
  }
  requireFreePhone(world, person.phone);
  const household = addHousehold(world, {
    familyName: person.familyName || person.lastName || person.firstName,
    dataSource: EUserDataSource.INVITE,
    createdBy: inviting.id,
  });
  addMember(world, household, {
    name: person.firstName,
    lastName: person.lastName,
    approvedPhone: person.phone,
    phoneHasAccountAccess: true,
  });
  return { household, pushes: joinAndTell(world, household, person.directory) };
};

/** The adult gets a household in the same communities and signs in there anew. */
export const separateHouseholds = (world: World, household: Household, memberId: number): Push[] => {
  const member = household.members.find(({ id }) => id === memberId);
  if (!member) throw notFound('family member');
  if (member.type !== FamilyMemberType.ADULT)
    throw invalid('Only an adult can have a household of their own.');

  household.members = household.members.filter(other => other !== member);
  household._nsVersion = world.versions.next();
  member._nsVersion = world.versions.next();
  endSessions(world, session => session.member === member.id);
  const own = addHousehold(world, {
    familyName: member.lastName || household.familyName,
    dataSource: EUserDataSource.SPLIT_HOUSEHOLDS,
    timezone: household.timezone,
    members: [member],
  });
  for (const { directory } of household.joined) joinCommunity(world, own, directory);

  return [...householdChanged(world, household), ...householdChanged(world, own)];
};

export const deleteHousehold = (world: World, actor: Actor): Push[] => {
  const { household } = actor;
  const neighbours = neighboursOf(world, household);
  const news = [...dropOutOfEverything(world, actor), ...leaveAllChats(world, household)];
  endSessions(world, session => session.household === household.id);
  world.households.delete(household.id);
  return [
    ...news.map(push => ({ ...push, to: push.to.filter(family => family !== household.id) })),
    { to: neighbours, event: { actionType: 'user-deleted', actionUserId: household.id } },
  ];
};
