import { allDirectories } from '../../constants';
import { useAppSelector } from '../../store';
import { isEligibleToBeShownInEventAndGroupChatCreation } from '../../store/model';
import { select } from '../../store/selectors';

const staffLast = ['isStaffWithoutChildren'];

/** The families of a community that can be brought into a chat or get-together, and those that are to stay listed. */
export const useInvitableFamilies = (communityId: number | undefined, keptIds?: readonly number[]) => {
  const directoryId = communityId === allDirectories.id ? undefined : communityId;
  const friendMap = useAppSelector(select.friends.map);
  const friends = useAppSelector(state =>
    select.friends.alphabetical(state, directoryId, true, staffLast, true),
  );

  return friends.filter(
    friend =>
      keptIds?.includes(friend.id) || isEligibleToBeShownInEventAndGroupChatCreation(friend, friendMap),
  );
};
