import type { Directory, DirectoryMap, Friend } from '../../types';
import { ObjectUtil } from '../../utils';
import {
  hasUserRoleInDirectories,
  hasUserRoleInDirectoryOrDirectoryDescendants,
  staffRoles,
} from './directoryRoles';
import { findDescendants } from './directoryTree';
import { childrenOf, getUserChildrenReprForHexagon } from './families';

/** A friend as grids and pickers sort and mark it. */
export type FriendRow = Friend & {
  isStaff: boolean;
  isStaffWithoutChildren: boolean;
  userChildrenRep: string;
  sortKey: string;
};

/** What the friend has joined below the user's roots, then those roots, joined by the friend or not. */
export const getFriendDirectories = (friend: Friend | undefined, roots: readonly Directory[]): Directory[] =>
  friend ? [...roots.flatMap(({ id }) => findDescendants(id, friend.directories)), ...roots] : [];

export const toFriendRow = (
  friend: Friend,
  directory: Directory | undefined,
  roots: readonly Directory[],
): FriendRow => {
  const userChildrenRep = getUserChildrenReprForHexagon(friend, directory?.id);
  const directories = getFriendDirectories(friend, roots);
  const isStaff = directory
    ? hasUserRoleInDirectoryOrDirectoryDescendants(directory, friend.familyMembers, directories, staffRoles)
    : hasUserRoleInDirectories(friend.familyMembers, directories, staffRoles);

  return {
    ...friend,
    userChildrenRep,
    sortKey: userChildrenRep || friend.familyName,
    isStaff,
    isStaffWithoutChildren: isStaff && childrenOf(friend).length === 0,
  };
};

/** The named directories that the user knows too, without the groupings. */
export const getKnownTerminals = (directoryIds: readonly number[], map: DirectoryMap): Directory[] =>
  directoryIds
    .flatMap(id => map[id] ?? [])
    .filter(({ isMacroDir }) => !isMacroDir)
    .sort(ObjectUtil.compare('name'));
