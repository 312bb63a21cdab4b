/** What a household sees of itself and of others. */
import { createHash } from 'node:crypto';

import { initialsOf } from '../../../src/utils/characters';
import { cutAddress } from '../pictures/hexagon';
import { notFound } from '../refusal';
import type { FamilyMember, Friendship, MinimalUser, PublicUser, SelfUserResponse } from '../records';
import {
  belongsTo,
  communityOf,
  directoriesNotPartOf,
  ownDirectories,
  sharesCommunity,
  shownDirectories,
} from './directories';
import type { Household, Member, Session, World } from './world';

const photosOf = ({ profilePhotoUrl }: Pick<Household, 'profilePhotoUrl'>) => ({
  profilePhotoUrl: profilePhotoUrl && cutAddress(profilePhotoUrl),
  originalProfilePhotoUrl: profilePhotoUrl,
});

const describe = ({ members, joined, flags, bonds, found, ...record }: Household) => ({
  ...record,
  initials: initialsOf(record.familyName.split(/[\s-]+/)),
  ...photosOf(record),
});

/** A member as their own household sees them: the one who signed in on this phone is marked. */
export const ownMember = (session: Session, member: Member): FamilyMember => ({
  ...member,
  matchesAccessToken: member.id === session.member,
});

export const selfUser = (world: World, session: Session): SelfUserResponse => {
  const household = householdOf(world, session.household);
  return {
    ...describe(household),
    phone: session.phone,
    familyMembers: household.members.map(member => ownMember(session, member)),
    directories: ownDirectories(world, household),
    directoriesNotPartOf: directoriesNotPartOf(world, household),
    pastEvents: [],
    flags: household.flags,
    _nsVersion: world.versions.current,
  };
};

export const publicUser = (world: World, household: Household): PublicUser => ({
  ...describe(household),
  familyMembers: household.members,
  directories: shownDirectories(world, household),
  // A renamed community is news about the families in it.
  _nsVersion: Math.max(
    household._nsVersion,
    ...[...belongsTo(world, household)].map(id => communityOf(world, id)._nsVersion),
  ),
});

const minimalUser = (household: Household): MinimalUser => {
  const record = {
    id: household.id,
    familyName: household.familyName,
    isActive: household.isActive,
    ...photosOf(household),
    directories: [],
    familyMembers: household.members.map(({ id, type, name, lastName, photoUrl, originalPhotoUrl }) => ({
      id,
      type,
      name,
      lastName,
      photoUrl,
      originalPhotoUrl,
    })),
  };
  return { ...record, hash: createHash('sha1').update(JSON.stringify(record)).digest('hex') };
};

export const minimalUsers = (world: World, ids: Iterable<number>, viewer: Household): MinimalUser[] =>
  [...new Set(ids)].flatMap(id => {
    const household = world.households.get(id);
    return household && household !== viewer ? [minimalUser(household)] : [];
  });

export const householdOf = (world: World, id: number): Household => {
  const household = world.households.get(id);
  if (!household) throw notFound('household');
  return household;
};

export const areNeighbours = (world: World, one: Household, other: Household) =>
  one !== other && sharesCommunity(world, belongsTo(world, one), other);

const firstJoined = (household: Household) =>
  household.joined.map(({ joinedTs }) => joinedTs).sort()[0] ?? '';

export const friendship = (world: World, viewer: Household, friend: Household): Friendship => {
  const bond = viewer.bonds.get(friend.id);
  const user = publicUser(world, friend);

  return {
    user,
    connected: [firstJoined(viewer), firstJoined(friend)].sort()[1],
    isFavorite: bond?.isFavorite ?? false,
    isBlocked: bond?.isBlocked ?? false,
    _nsVersion: Math.max(user._nsVersion ?? 0, bond?._nsVersion ?? 0),
  };
};

export const friendships = (world: World, viewer: Household): Friendship[] =>
  [...world.households.values()]
    .filter(other => areNeighbours(world, viewer, other))
    .map(other => friendship(world, viewer, other));

/** Of a household that shares no community with the viewer: just enough to invite it. */
export const userByNumber = (world: World, viewer: Household, household: Household) => {
  if (household === viewer || areNeighbours(world, viewer, household)) return publicUser(world, household);
  const { id, familyName, initials, profilePhotoUrl, isActive } = describe(household);

  return { id, familyName, initials, profilePhotoUrl, isActive, directories: [], familyMembers: [] };
};
