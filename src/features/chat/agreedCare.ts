import { chatScreen, screenOfChat, type ChatScreen } from '../../routing';
import type { RootState } from '../../store';
import type { ResolvedAvailability } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';

// The chat of care has no field any more once the care is agreed. What was begun there goes on in the chat of the
// get-together that was made for it.

const findAgreedCareChat = (state: RootState, chatId: number | null | undefined) => {
  const chat = select.groupChats.byId(state, chatId);
  const tool = chat?.parentToolObject;

  return tool && 'fulfilledBy' in tool && tool.fulfilledBy ? chat : undefined;
};

/** The chat of the care that a get-together was made for. */
export const selectChatOfCare = (
  state: RootState,
  { groupChat }: ResolvedAvailability,
): ChatScreen | undefined => {
  const chat = findAgreedCareChat(state, groupChat);

  return chat && screenOfChat(chat, select.selfUser.id(state));
};

/** The chat in which a family goes on that has written in this one; of a swap, that of either get-together. */
export const selectNextChat = (state: RootState, chatId: number | undefined): ChatScreen | undefined => {
  const chat = findAgreedCareChat(state, chatId);
  const event = chat && select.availabilities.data(state).find(({ groupChat }) => groupChat === chat.id);

  return event && chatScreen[ChatType.EVENT](event.id);
};
