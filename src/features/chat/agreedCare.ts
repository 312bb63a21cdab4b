import { chatScreen, keyOfChat, type ChatScreen } from '../../routing';
import type { RootState } from '../../store';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';

// The chat of care has no field any more once the care is agreed. What was begun there goes on in the chat of the
// get-together that was made for it; of a swap, in that of the one which is opened first.

const careTools = [
  [ChatType.CARE_ASK, select.careAsks],
  [ChatType.CARE_OFFER, select.careOffers],
  [ChatType.CARE_SWAP, select.careSwaps],
] as const;

/** The key of the chat in which the care was agreed that a get-together was made for. */
export const selectKeyOfCare = (state: RootState, eventId: number): string | undefined => {
  for (const [type, { mapByA10yId }] of careTools) {
    const tool = mapByA10yId(state)[eventId];
    if (tool) return keyOfChat(chatScreen[type](tool.id));
  }

  return undefined;
};

/** The get-together's chat that has taken a text over, or will once it is opened. */
export const selectEventChatFor = (state: RootState, chatKey: string): ChatScreen | undefined =>
  select.availabilities
    .data(state)
    .map(({ id }) => chatScreen[ChatType.EVENT](id))
    .find(screen => [keyOfChat(screen), selectKeyOfCare(state, screen.params.eventId)].includes(chatKey));
