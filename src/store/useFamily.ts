import { EDirectoryRole } from '../constants';
import { TextUtil } from '../utils';
import { useAppSelector, useParameterizedSelector } from './hooks';
import { hasUserRoleInDirectories, staffRoles } from './model';
import { select } from './selectors';

/** What a row of a list says about a household. Only of the own one and of friends are the roles known for sure. */
export const useFamily = (userId: number) => {
  const isSelf = useAppSelector(state => select.selfUser.id(state) === userId);
  const user = useParameterizedSelector(select.users.byId, userId);
  const friend = useParameterizedSelector(select.friends.byId, isSelf ? undefined : userId);
  const directories = useAppSelector(state =>
    isSelf ? select.selfUser.directories(state) : select.friends.friendDirectories(state, userId),
  );
  const holds = (roles: EDirectoryRole[]) =>
    hasUserRoleInDirectories(user?.familyMembers, directories, roles);
  const email = friend?.familyMembers[0]?.profileEmail?.email;

  return {
    user,
    name: user?.familyName || TextUtil.extractAliasFromEmailAddress(email) || '',
    isSelf,
    isFriend: !!friend,
    isFavorite: !!friend?.isFavorite,
    /** A family that was only invited has no profile to open yet. */
    isActiveFriend: !!friend?.isActive,
    isStaff: holds(staffRoles),
    isBuddy: holds([EDirectoryRole.AI_BUDDY]),
  };
};
