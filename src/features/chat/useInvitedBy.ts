import { useAppSelector, useParameterizedSelector } from '../../store';
import { select } from '../../store/selectors';
import type { KnownUser } from '../../types';

/** Who brought in a family that has not joined yet; nothing for one that has, or when nobody knows. */
export const useInvitedBy = (user: KnownUser | undefined) => {
  const selfId = useAppSelector(select.selfUser.id);
  const inviter = useParameterizedSelector(select.users.byId, user?.isActive ? undefined : user?.createdBy);

  return inviter && `Invited by ${inviter.id === selfId ? 'you' : inviter.familyName}`;
};
