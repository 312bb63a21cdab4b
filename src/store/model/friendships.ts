import { lruMemoize, weakMapMemoize } from 'reselect';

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
import { adultsOf, getTileName } from './families';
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

/** Without what stands around them, as in "Osei/Mensah", "(Nia)", "🌻García" or "+1 (200)". */
const wordsOf = (text: string) =>
  TextUtil.toSearchable(text)
    .split(/[\s-]+/)
    .flatMap(part =>
      part.includes('@') ? part : (part.match(/[\p{L}\p{N}][\p{L}\p{N}\p{M}]*|\p{S}/gu) ?? []),
    );

/** By its beginning. Scripts without capitals often write names together, as in "王小明" or "الأحمد". */
const isFoundBy = (word: string, typed: string) =>
  word.startsWith(typed) || (/^\p{Lo}/u.test(typed) && word.includes(typed));

/** Every family of a school is held against the same query. */
const wordsOfQuery = lruMemoize(wordsOf);

/** Contact details only where the profile shows them. */
const getFindable = weakMapMemoize((family: Pick<User, 'familyName' | 'familyMembers'>) => {
  const { familyMembers } = family;
  const texts = familyMembers.flatMap(({ name, lastName, profileEmail }) => {
    const email = profileEmail?.isVisibleOnProfile ? profileEmail.email : '';

    return [name, lastName, email, TextUtil.extractAliasFromEmailAddress(email)];
  });

  return {
    words: wordsOf([getTileName(family), ...texts].join(' ')),
    phones: familyMembers.flatMap(({ approvedPhone, phoneIsVisibleOnProfile }) =>
      phoneIsVisibleOnProfile && approvedPhone ? [approvedPhone] : [],
    ),
  };
});

/** Each word of the query must match somewhere, and the parts of a number one after another. */
export const matchFriendSearch = (
  query: string,
  family: Pick<User, 'familyName' | 'familyMembers'>,
): boolean => {
  const { words, phones } = getFindable(family);
  let rests = phones;

  return wordsOfQuery(query).every(typed => {
    if (words.some(word => isFoundBy(word, typed))) return true;
    rests = rests.flatMap(rest => {
      const place = rest.indexOf(typed);

      return place < 0 ? [] : rest.slice(place + typed.length);
    });

    return rests.length > 0;
  });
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
