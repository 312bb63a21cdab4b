import { EDirectoryRole } from '../../constants';
import type { FamilyMember, Friend, Friendship, User } from '../../types';
import {
  groupBy,
  IllustrationUtil,
  indexById,
  ObjectUtil,
  smallHexagonCroppedImage,
  TextUtil,
} from '../../utils';
import { getUserRoleDirectories } from './directoryRoles';
import { adultsOf } from './families';
import { newest, type Newest } from './versioning';

type Maybe<T> = T | null | undefined;

/** A friend, a family member or an invitee. */
type Person = {
  familyName?: Maybe<string>;
  name?: Maybe<string>;
  familyMember?: Maybe<{ name?: Maybe<string>; profilePhotoUrl?: Maybe<string>; photoUrl?: Maybe<string> }>;
  toFirstName?: Maybe<string>;
  toLastName?: Maybe<string>;
  profilePhotoUrl?: Maybe<string>;
  photoUrl?: Maybe<string>;
  isFavorite?: boolean;
};

export const flattenFriendship = ({ user, connected, isFavorite, isBlocked }: Friendship): Friend => ({
  dateConnected: connected,
  isFavorite,
  isBlocked,
  ...user,
});

const hasSameBond = (
  { user: storedUser, ...stored }: Friendship,
  { user: incomingUser, ...incoming }: Friendship,
) => ObjectUtil.isEqual(stored, incoming);

/**
 * Nobody writes to a family that they have blocked. All else stays as it was: its profile, what it writes in shared
 * chats, and the old direct messages.
 */
export const canMessage = (family: Maybe<{ isBlocked?: boolean }>) => !family?.isBlocked;

/** The family has a version; whether it is pinned or blocked has none, and is compared by itself. */
export const newestFriendship: Newest<Friendship> = (stored, incoming, before) => {
  const user = newest(stored.user, incoming.user);
  const hasChanged = !before || !hasSameBond(stored, before);
  const bond = hasChanged || hasSameBond(stored, incoming) ? stored : incoming;

  return user === stored.user && bond === stored ? stored : { ...bond, user };
};

const wordsOf = (text: Maybe<string>) => TextUtil.toSearchable(text ?? '').split(/[\s-]+/);

/** Each word of the query must match somewhere; contact details only where the profile shows them. */
export const matchFriendSearch = (
  query: string,
  { familyName, familyMembers }: Pick<User, 'familyName' | 'familyMembers'>,
): boolean => {
  const phones = familyMembers.flatMap(({ approvedPhone, phoneIsVisibleOnProfile }) =>
    phoneIsVisibleOnProfile && approvedPhone ? [approvedPhone] : [],
  );
  const words = [
    familyName,
    ...familyMembers.flatMap(({ name, lastName, profileEmail }) => [
      name,
      lastName,
      profileEmail?.isVisibleOnProfile ? profileEmail.email : '',
    ]),
  ].flatMap(wordsOf);

  return wordsOf(query).every(
    typed => words.some(word => word.startsWith(typed)) || phones.some(phone => phone.includes(typed)),
  );
};

/** Each user's id to those of the others who share a directory with them. */
export const buildFriendshipGraph = (
  users: readonly Pick<User, 'id' | 'directories'>[],
): Record<number, number[]> => {
  const memberships = users.flatMap(({ id, directories }) =>
    directories.map(directory => ({ user: id, directory: directory.id })),
  );
  const byDirectory = groupBy(memberships, ({ directory }) => directory);

  return Object.fromEntries(
    users.map(user => {
      const met = user.directories.flatMap(({ id }) => byDirectory.get(id) ?? []).map(other => other.user);
      return [user.id, [...new Set(met)].filter(id => id !== user.id)];
    }),
  );
};

/** The same text always gets the same picture; an empty one gets none. */
export const getDefaultUserIcon = (text: Maybe<string>) => {
  const hash = text ? TextUtil.hash(text) : undefined;

  return hash === undefined ? undefined : IllustrationUtil.getIllustration(Math.abs(hash % 6));
};

const nameOf = ({ familyName, name, familyMember, toFirstName, toLastName }: Person) =>
  familyName || name || familyMember?.name || `${toFirstName ?? ''} ${toLastName ?? ''}`;

/** Who has neither photo nor name is shown as "#", unless the caller wants no sign at all. */
export const getPhotosAndInitials = (people: readonly Person[], withHash = true) =>
  people.map(person => {
    const { familyMember, isFavorite } = person;
    const photo =
      person.profilePhotoUrl || person.photoUrl || familyMember?.profilePhotoUrl || familyMember?.photoUrl;

    return {
      photo: smallHexagonCroppedImage(photo),
      initials: TextUtil.formatNonUserName(nameOf(person)) || (withHash ? '#' : ''),
      isFavorite,
    };
  });

/** The adult whom an invitation by text message goes to. */
export const allowedSmsFamilyMember = (user: Pick<User, 'familyMembers'>): FamilyMember | undefined =>
  adultsOf(user).find(({ approvedPhone, smsBlocked }) => approvedPhone && !smsBlocked);

export const isEligibleToBeShownInEventAndGroupChatCreation = (
  user: Pick<User, 'id' | 'isActive' | 'isDraftAccount' | 'familyMembers'>,
  friendMap: Readonly<Record<number, unknown>>,
): boolean =>
  !!friendMap[user.id] && (!!user.isActive || !!allowedSmsFamilyMember(user)) && !user.isDraftAccount;

export const getAIBuddyFriendsInDirectory = (
  friendsByDirectoryId: Readonly<Record<number, Friend[] | undefined>>,
  directoryId: number,
): Friend[] =>
  (friendsByDirectoryId[directoryId] ?? []).filter(({ familyMembers }) =>
    getUserRoleDirectories(familyMembers, [EDirectoryRole.AI_BUDDY]).includes(directoryId),
  );

export const getFriendsById = (friends: readonly Friend[]) => indexById(friends);

/** Those who are not pinned, the active ones first. */
export const getNonDesignatedFriends = (friends: readonly Friend[]): Friend[] => {
  const others = friends.filter(({ isFavorite }) => !isFavorite).sort(ObjectUtil.compare('familyName'));

  return [...others.filter(({ isActive }) => isActive), ...others.filter(({ isActive }) => !isActive)];
};
