import { appConfig } from '../../config';
import { AppConstants, EDirectoryRole, EDirectoryType, FamilyMemberType } from '../../constants';
import type { Directory, DirectoryMap, FamilyMember, User, UserFlags } from '../../types';
import { findDescendants, getRootDirectory } from './directoryTree';

type Members = readonly FamilyMember[] | undefined;
type WithMembers = { familyMembers?: readonly FamilyMember[] };

export const staffRoles = [EDirectoryRole.STAFF_TERMINAL, EDirectoryRole.STAFF_ROOT];

const rolesOf = (members: Members) => (members ?? []).flatMap(({ directoryRoles }) => directoryRoles ?? []);

/** The directories where some member holds one of the roles; only those of the list, when there is one. */
export const getUserRoleDirectories = (
  members: Members,
  roles: readonly EDirectoryRole[],
  directories?: readonly Directory[],
): number[] => {
  const held = rolesOf(members).flatMap(({ directory, type }) => (roles.includes(type) ? directory : []));

  return [...new Set(held)].filter(id => !directories || directories.some(directory => directory.id === id));
};

export const hasUserRoleInDirectories = (
  members: Members,
  directories: readonly Directory[],
  roles: readonly EDirectoryRole[],
): boolean => getUserRoleDirectories(members, roles, directories).length > 0;

/** A role further up does not count. */
export const hasUserRoleInDirectoryOrDirectoryDescendants = (
  directory: Directory,
  members: Members,
  directories: readonly Directory[],
  roles: readonly EDirectoryRole[],
): boolean =>
  hasUserRoleInDirectories(members, [directory, ...findDescendants(directory.id, directories)], roles);

/** Administration of a root is a role on its admin-only child. */
export const isAdminInRoot = (
  directories: readonly Directory[],
  members: Members,
  rootId: number | undefined,
): boolean => {
  const adminOnly = directories.find(
    ({ parentDir, directoryType }) =>
      !!rootId && parentDir === rootId && directoryType === EDirectoryType.ADMIN_ONLY,
  );

  return !!adminOnly && hasUserRoleInDirectories(members, [adminOnly], [EDirectoryRole.ADMIN_ROOT]);
};

/** The role badges of a family, in the order in which they are shown. */
export const getFamilyDirectoryRoles = (
  directory: Directory | undefined,
  members: Members,
  directories: readonly Directory[],
  map: DirectoryMap,
): EDirectoryRole[] => {
  const holds = (...roles: EDirectoryRole[]) =>
    directory
      ? hasUserRoleInDirectoryOrDirectoryDescendants(directory, members, directories, roles)
      : hasUserRoleInDirectories(members, directories, roles);
  const administers = directory
    ? isAdminInRoot(directories, members, getRootDirectory(directory.id, map))
    : holds(EDirectoryRole.ADMIN_ROOT);

  return [
    ...(holds(...staffRoles) ? [EDirectoryRole.STAFF_TERMINAL] : []),
    ...(holds(EDirectoryRole.PARENT_LEADER) ? [EDirectoryRole.PARENT_LEADER] : []),
    ...(holds(EDirectoryRole.AI_BUDDY) ? [EDirectoryRole.AI_BUDDY] : []),
    ...(administers ? [EDirectoryRole.ADMIN_ROOT] : []),
  ];
};

export const isStaffUserInAllTerminals = (user: WithMembers, terminals: readonly Directory[]): boolean => {
  const adults = user.familyMembers?.filter(({ type }) => type === FamilyMemberType.ADULT);

  return (
    terminals.length > 0 &&
    terminals.every(terminal => hasUserRoleInDirectories(adults, [terminal], staffRoles))
  );
};

/** Whether the household is one of the administrators that the running environment names. */
export const isAdmin = (userId: number): boolean => {
  const administrators: Record<string, readonly number[] | undefined> = {
    development: AppConstants.stagingAdminUsers,
    staging: AppConstants.stagingAdminUsers,
    production: AppConstants.prodAdminUsers,
  };

  return !!administrators[appConfig.AppInfo.environment]?.includes(userId);
};

/** The assistant's buddies exist only while both of its features are on. */
const hasAssistant = (flags: UserFlags) => !!flags.enableNewsletterFyis && !!flags.enableNewsletterSummaries;

export const isAIBuddyUser = ({ familyMembers }: WithMembers, flags: UserFlags): boolean =>
  hasAssistant(flags) && getUserRoleDirectories(familyMembers, [EDirectoryRole.AI_BUDDY]).length > 0;

export const isUserAIBuddyInDirectory = (
  { familyMembers }: WithMembers,
  flags: UserFlags,
  directoryId: number,
): boolean =>
  hasAssistant(flags) &&
  getUserRoleDirectories(familyMembers, [EDirectoryRole.AI_BUDDY]).includes(directoryId);

/** An administrator of the root may invite into communities that they have not joined themselves. */
export const isInvitationsAllowedForDirectory = (
  user: Pick<User, 'directories' | 'familyMembers'>,
  directory: Directory,
  map: DirectoryMap,
  needsLink: boolean,
): boolean => {
  const isAllowed = !!directory.allowsInvitations && (!needsLink || !!directory.directoryInviteLink);

  return (
    isAllowed &&
    (user.directories.some(({ id }) => id === directory.id) ||
      isAdminInRoot(user.directories, user.familyMembers, getRootDirectory(directory.id, map)))
  );
};
