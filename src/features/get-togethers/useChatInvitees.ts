import { useAppSelector, useParameterizedSelector } from '../../store';
import { childrenOf, isEligibleToBeShownInEventAndGroupChatCreation } from '../../store/model';
import { select } from '../../store/selectors';
import type { VisibilitySelection } from '../../types';

/** The other families of a chat that can be invited, or their first children. */
export const useChatInvitees = (groupChatId: number | undefined, isChildPlayDate: boolean) => {
  const chat = useParameterizedSelector(select.groupChats.normalizedById, groupChatId);
  const selfId = useAppSelector(select.selfUser.id);
  const friends = useAppSelector(select.friends.map);

  return (chat?.memberships ?? []).flatMap(({ user }): VisibilitySelection[] => {
    const friend = user === selfId ? undefined : friends[user];
    if (!friend || !isEligibleToBeShownInEventAndGroupChatCreation(friend, friends)) return [];
    if (!isChildPlayDate) return [{ user }];
    const [child] = childrenOf(friend);

    return child ? [{ user, familyMember: child.id }] : [];
  });
};
