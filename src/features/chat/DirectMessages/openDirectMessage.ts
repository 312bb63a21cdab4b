import type { AppThunk } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { ChatType } from '../../../types';

/** By the other family's id. A second message that is sent meanwhile waits for the same chat. */
const creations = new Map<number, Promise<number>>();

/** Gives the id of the chat with another family, and creates the chat when there is none yet. */
export const openDirectMessage =
  (otherUserId: number): AppThunk<Promise<number>> =>
  (dispatch, getState) => {
    const state = getState();
    const chat = select.groupChats.dmByOtherUserId(state, otherUserId);
    if (chat) return Promise.resolve(chat.id);

    const known = creations.get(otherUserId);
    if (known) return known;

    const selfId = select.selfUser.id(state);
    const creation = dispatch(
      GroupChatAction.createChat({
        creator: selfId,
        memberships: [{ user: selfId }, { user: otherUserId }],
        type: ChatType.GCDM,
      }),
    )
      .then(({ id }) => id)
      .finally(() => creations.delete(otherUserId));
    creations.set(otherUserId, creation);

    return creation;
  };
