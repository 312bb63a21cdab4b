import { chatScreen, openChat } from '../../routing';
import { useAppSelector, useParameterizedSelector } from '../../store';
import { hasAnswered } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';
import { useHasEnded } from './useHasEnded';

/** The way into a get-together's chat, which asks for the answer first while the family owes one. */
export const useEventChatEntry = (eventId: number) => {
  const availability = useParameterizedSelector(select.availabilities.byId, eventId);
  const selfId = useAppSelector(select.selfUser.id);
  const hasEnded = useHasEnded(availability);
  const owesAnswer = !!availability && !hasEnded && !hasAnswered(availability, selfId);

  return {
    owesAnswer,
    openChat: () => openChat(chatScreen[ChatType.EVENT](eventId), { showRSVPSheet: owesAnswer }),
  };
};
