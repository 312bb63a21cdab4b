import { useAppSelector } from '../../store';
import { select } from '../../store/selectors';
import type { VisibilitySelection } from '../../types';

/** Gives the test whether a family or child that was chosen can still be invited: an account may be deleted meanwhile. */
export const useIsThere = () => {
  const friends = useAppSelector(select.friends.map);
  const members = useAppSelector(select.familyMembers.map);

  return ({ user, familyMember }: VisibilitySelection) =>
    !!friends[user] && (!familyMember || !!members[familyMember]);
};
