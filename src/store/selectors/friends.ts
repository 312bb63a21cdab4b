import { weakMapMemoize } from 'reselect';

import type { FamilyMember, Friend } from '../../types';
import { idOf, indexById, ObjectUtil, uniqueBy } from '../../utils';
import {
  adultsOf,
  flattenFriendship,
  getFriendDirectories,
  getFriendsById,
  getKnownTerminals,
  getNonDesignatedFriends,
  isNotOnboardedWhatsAppStyleLinkUser,
  toFriendRow,
} from '../model';
import type { RootState } from '../types';
import { createSelector, createSelectorWeakMap } from './createSelector';
import { selfUser } from './selfUser';

const data = (state: RootState) => state.friends;

/** A friend stays the same object until the friendship changes. */
const flatten = weakMapMemoize(flattenFriendship);
const flattenedData = createSelector([data], friendships =>
  friendships.map(friendship => flatten(friendship)),
);
const map = createSelector([flattenedData], getFriendsById);

const byId = (state: RootState, userId: number | null | undefined): Friend | undefined =>
  userId ? map(state)[userId] : undefined;

/** Those with whom the household shares a community. */
const strict = createSelector([flattenedData, selfUser.directories], (friends, directories) => {
  const own = new Set(directories.map(({ id }) => id));

  return friends.filter(friend => friend.directories.some(({ id }) => own.has(id)));
});

const adults = createSelectorWeakMap([byId], adultsOf);

const memberById = (state: RootState, friendId: number, memberId: number): FamilyMember | undefined =>
  byId(state, friendId)?.familyMembers.find(({ id }) => id === memberId);

const byNonDesignated = createSelector([strict], getNonDesignatedFriends);

const inOrder = createSelector([strict, byNonDesignated], (friends, others) => [
  ...friends.filter(({ isFavorite }) => isFavorite).sort(ObjectUtil.compare('familyName')),
  ...others,
]);

/** The pinned friends first. */
const byDirectory = createSelectorWeakMap(
  [inOrder, (_: RootState, directoryIds?: readonly number[]) => directoryIds],
  (friends, directoryIds) =>
    directoryIds?.length
      ? friends.filter(({ directories }) => directories.some(({ id }) => directoryIds.includes(id)))
      : friends,
);

const terminalDirectoriesByFriendId = createSelectorWeakMap(
  [byId, selfUser.directoryMap],
  (friend, directoryMap) =>
    (friend?.directories ?? [])
      .filter(({ id, isMacroDir }) => directoryMap[id] && !isMacroDir)
      .sort(ObjectUtil.compare('name')),
);

const childTerminalDirectoriesByFriendId = createSelectorWeakMap(
  [memberById, selfUser.directoryMap],
  (member, directoryMap) => getKnownTerminals(member?.directories ?? [], directoryMap),
);

const friendDirectories = createSelectorWeakMap([byId, selfUser.rootDirectories], getFriendDirectories);

/** Every directory of every friend below the own roots, then those roots. */
const friendsDirectories = createSelector([flattenedData, selfUser.rootDirectories], (friends, roots) => {
  const found = friends.flatMap(friend => getFriendDirectories(friend, roots));

  return [...uniqueBy(found, idOf).filter(directory => !roots.includes(directory)), ...roots];
});

const mapByDirectoryId = createSelector([flattenedData, selfUser.directoryMap], (friends, directoryMap) => {
  const friendsIn: Record<number, Friend[]> = {};
  for (const friend of friends) {
    for (const { id } of friend.directories) {
      if (directoryMap[id]) (friendsIn[id] ??= []).push(friend);
    }
  }

  return friendsIn;
});

const noKeys: readonly string[] = [];

const alphabetical = createSelectorWeakMap(
  [
    strict,
    selfUser.rootDirectories,
    (state: RootState, directoryId?: number) => selfUser.directoryById(state, directoryId),
    (_: RootState, directoryId?: number) => directoryId,
    (_: RootState, _directoryId?: number, includeStaff?: boolean) => includeStaff,
    (_: RootState, _directoryId?: number, _includeStaff?: boolean, sortKeys: readonly string[] = noKeys) =>
      sortKeys,
    (
      _: RootState,
      _directoryId?: number,
      _includeStaff?: boolean,
      _sortKeys?: readonly string[],
      hideNotOnboarded?: boolean,
    ) => hideNotOnboarded,
  ],
  (friends, roots, directory, directoryId, includeStaff, sortKeys, hideNotOnboarded) =>
    friends
      .filter(friend => !hideNotOnboarded || !isNotOnboardedWhatsAppStyleLinkUser(friend))
      .filter(({ directories }) => !directoryId || directories.some(({ id }) => id === directoryId))
      .map(friend => toFriendRow(friend, directory ?? undefined, roots))
      .filter(({ isStaff }) => includeStaff || !isStaff)
      .sort(ObjectUtil.compare([...sortKeys, 'familyName'])),
);

export const friends = {
  data,
  flattenedData,
  map,
  strict,
  byId,
  adults,
  memberById,
  byNonDesignated,
  byDirectory,
  terminalDirectoriesByFriendId,
  childTerminalDirectoriesByFriendId,
  friendDirectories,
  friendsDirectories,
  directoryMap: createSelector([friendsDirectories], indexById),
  mapByDirectoryId,
  alphabetical,
};
