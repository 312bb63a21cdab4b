import { EDirectoryRole, EDirectoryType } from '../../constants';
import type { Directory, DirectoryRole } from '../../types';
import { isStaffOrAdminType } from './directoryLookups';
import { getAIBuddyFriendsInDirectory } from './friendships';

const MAX_OTHER_BUDDIES = 2;

/** Only other households count, so both adults of a family can share the task. */
export const isFullOfBuddies = (...lookup: Parameters<typeof getAIBuddyFriendsInDirectory>): boolean =>
  getAIBuddyFriendsInDirectory(...lookup).length >= MAX_OTHER_BUDDIES;

/** Alumni have no roles; staff and administrators get e-mails to review, but have no parents to lead. */
export const isRoleOffered = (role: EDirectoryRole, { directoryType }: Directory): boolean =>
  directoryType !== EDirectoryType.ALUMNI &&
  (role === EDirectoryRole.AI_BUDDY || !isStaffOrAdminType(directoryType));

export const withoutRoles = (
  roles: readonly DirectoryRole[],
  removed: readonly DirectoryRole[],
): DirectoryRole[] =>
  roles.filter(
    role => !removed.some(({ directory, type }) => directory === role.directory && type === role.type),
  );
