import { cutAddress } from '../pictures/hexagon';
import { forbidden, invalid, notFound, refused } from '../refusal';
import { EDirectoryRole, FamilyMemberType } from '../records';
import { enterCommunityChats, leaveReviewChannels } from './chats';
import { administers, belongsTo, buddiesOf, communityFor, rootOf } from './directories';
import { householdChanged, type Push } from './events';
import { sendVerificationMail } from './mail';
import { openReviewChannel } from './reviewChannels';
import { endSessions } from './sessions';
import type { Household, Member, World } from './world';

const downloadLink = 'https://join.tandrel.example/parenting';

type Change = { member: Member; pushes: Push[] };

const allMembers = (world: World) => [...world.households.values()].flatMap(({ members }) => members);

export const requireFreePhone = (world: World, phone: string, except?: Member) => {
  if (allMembers(world).some(member => member !== except && member.approvedPhone === phone)) {
    throw refused('This phone number already belongs to a family on Tandrel.');
  }
};

const ownMember = (world: World, household: Household, id: number): Member => {
  const member = household.members.find(own => own.id === id);
  if (member) return member;
  if (allMembers(world).some(other => other.id === id))
    throw forbidden('This is a member of another family.');
  throw notFound('family member');
};

const changed = (world: World, household: Household, member: Member, news: Push[] = []): Change => {
  member._nsVersion = world.versions.next();
  household._nsVersion = member._nsVersion;
  return { member, pushes: [...householdChanged(world, household), ...news] };
};

const apply = (world: World, household: Household, member: Member, changes: Partial<Member>) => {
  if (changes.approvedPhone) requireFreePhone(world, changes.approvedPhone, member);
  if (changes.phoneHasAccountAccess && !(changes.approvedPhone ?? member.approvedPhone))
    throw invalid('Access needs a number to sign in with.');
  const email = changes.profileEmail?.email;
  const isNewEmail = Boolean(email) && email !== member.profileEmail?.email;
  const isVerified = !isNewEmail && (member.profileEmail?.isVerified ?? false);

  Object.assign(
    member,
    changes,
    changes.photoUrl && { photoUrl: cutAddress(changes.photoUrl), originalPhotoUrl: changes.photoUrl },
    changes.approvedPhone === '' && { approvedPhone: null, phoneHasAccountAccess: false },
    changes.profileEmail && {
      profileEmail: email ? { ...member.profileEmail, ...changes.profileEmail, isVerified } : null,
    },
  );
  if (email && isNewEmail) sendVerificationMail(world, household, email);
};

const signInNumber = ({ approvedPhone, phoneHasAccountAccess }: Member) =>
  (phoneHasAccountAccess && approvedPhone) || undefined;

/** The number that lost its access is signed out, the one that gained it is told where to get the app. */
const followAccess = (world: World, household: Household, member: Member, before?: string) => {
  const phone = signInNumber(member);
  if (phone === before) return;
  endSessions(world, session => session.phone === before);
  if (!phone) return;
  world.texts.push({
    phone,
    text: `You can now sign in to the ${household.familyName} family on Tandrel with this number. Get the app: ${downloadLink}`,
    sentTs: world.clock.stamp(),
  });
};

export const addMember = (world: World, household: Household, changes: Partial<Member>): Member => {
  const { directories = [], directoryRoles = [], createdTs = world.clock.stamp(), ...fields } = changes;
  const member: Member = {
    id: world.nextId(),
    type: FamilyMemberType.ADULT,
    name: '',
    directories,
    directoryRoles,
    createdTs,
    _nsVersion: world.versions.next(),
  };
  apply(world, household, member, fields);
  household.members.push(member);
  household._nsVersion = member._nsVersion;
  return member;
};

/** A member that the family adds itself, and so has to be told. */
export const enrolMember = (world: World, household: Household, changes: Partial<Member>): Member => {
  const member = addMember(world, household, changes);
  followAccess(world, household, member);
  return member;
};

export const changeMember = (
  world: World,
  household: Household,
  id: number,
  changes: Partial<Member>,
): Change => {
  const member = ownMember(world, household, id);
  const before = signInNumber(member);
  apply(world, household, member, changes);
  followAccess(world, household, member, before);
  return changed(world, household, member);
};

export const deleteMember = (world: World, household: Household, id: number): Push[] => {
  const member = ownMember(world, household, id);
  household.members = household.members.filter(other => other !== member);
  household._nsVersion = world.versions.next();
  endSessions(world, session => session.member === id);
  return [...householdChanged(world, household), ...leaveReviewChannels(world, household)];
};

export const addChildToCommunity = (
  world: World,
  household: Household,
  id: number,
  directory: number,
): Change => {
  const member = ownMember(world, household, id);
  // An administrator's form sends its ticks after it has left the community, and leaving takes children out.
  if (
    !belongsTo(world, household).has(directory) &&
    administers(world, household, rootOf(world, directory))
  ) {
    return { member, pushes: [] };
  }
  communityFor(world, household, directory);
  member.directories = [...new Set([...member.directories, directory])];
  return changed(world, household, member);
};

export const removeChildFromCommunity = (
  world: World,
  household: Household,
  id: number,
  directory: number,
): Change => {
  const member = ownMember(world, household, id);
  member.directories = member.directories.filter(other => other !== directory);
  return changed(world, household, member);
};

/** The roles a family may give to its own adults; schools and clubs give the others. */
const rolesToTake = [EDirectoryRole.PARENT_LEADER, EDirectoryRole.AI_BUDDY];

const roleHolder = (
  world: World,
  household: Household,
  id: number,
  directory: number,
  type: EDirectoryRole,
) => {
  const member = ownMember(world, household, id);
  communityFor(world, household, directory);
  if (member.type !== FamilyMemberType.ADULT || !rolesToTake.includes(type)) {
    throw forbidden('This role is not for the family to give.');
  }
  return member;
};

const maxOtherBuddies = 2;

const requireRoomForBuddy = (world: World, household: Household, directory: number) => {
  const buddies = buddiesOf(world, directory).filter(other => other !== household);
  if (buddies.length >= maxOtherBuddies) throw invalid('This community has enough Quillet buddies.');
};

export const giveRole = (
  world: World,
  household: Household,
  id: number,
  directory: number,
  type: EDirectoryRole,
): Change => {
  const member = roleHolder(world, household, id, directory, type);
  if (!member.directoryRoles.some(held => held.directory === directory && held.type === type)) {
    if (type === EDirectoryRole.AI_BUDDY) requireRoomForBuddy(world, household, directory);
    member.directoryRoles = [...member.directoryRoles, { directory, type }];
  }
  const opened = type === EDirectoryRole.AI_BUDDY ? openReviewChannel(world, directory) : [];
  return changed(world, household, member, [...opened, ...enterCommunityChats(world, household)]);
};

export const takeRole = (
  world: World,
  household: Household,
  id: number,
  directory: number,
  type: EDirectoryRole,
): Change => {
  const member = roleHolder(world, household, id, directory, type);
  member.directoryRoles = member.directoryRoles.filter(
    held => held.directory !== directory || held.type !== type,
  );
  return changed(world, household, member, leaveReviewChannels(world, household));
};
