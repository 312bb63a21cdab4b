import { useAppSelector } from './hooks';
import { getFriendDirectories, getUserRoleDirectories, hasUserRoleInDirectories, staffRoles } from './model';
import { select } from './selectors';

/** How many of the households work for the schools and clubs of the signed-in one, also as a suffix for a list of people. */
export const useStaffMembersCount = (userIds: readonly number[]) => {
  const friends = useAppSelector(select.friends.map);
  const roots = useAppSelector(select.selfUser.rootDirectories);

  const staffCount = userIds.filter(id => {
    const friend = friends[id];
    // Most families hold no such role anywhere, and need no look at their communities.
    if (!friend || getUserRoleDirectories(friend.familyMembers, staffRoles).length === 0) return false;

    return hasUserRoleInDirectories(friend.familyMembers, getFriendDirectories(friend, roots), staffRoles);
  }).length;

  return {
    staffCount,
    staffMembersCountRepr:
      staffCount > 0 ? ` (${staffCount} staff ${staffCount === 1 ? 'member' : 'members'})` : '',
  };
};
