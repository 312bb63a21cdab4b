import type { Store } from '@reduxjs/toolkit';

import { createOnce } from '../../../services';
import type { AppThunk } from '../../../store';
import { GroupChatAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { ChatType, type GroupChat } from '../../../types';
import { sketchesBy } from '../../../utils';

type OpenedChat = Pick<GroupChat, 'id' | 's3FilesSubpath'>;

const chatWith = sketchesBy<[otherUserId: number]>();

/** By the other family's id. A text or photo that is sent meanwhile waits for the same chat. */
const creations = new Map<number, Promise<OpenedChat>>();

/**
 * Gives the chat with another family, and creates the chat when there is none yet. News of it may come before the
 * answer: the first text must not wait any longer then, or the next one would be posted before it.
 */
export const openDirectMessage =
  (otherUserId: number, subscribe: Store['subscribe']): AppThunk<Promise<OpenedChat>> =>
  (dispatch, getState) => {
    const state = getState();
    const chat = select.groupChats.dmByOtherUserId(state, otherUserId);
    if (chat) return Promise.resolve(chat);

    const known = creations.get(otherUserId);
    if (known) return known;

    const selfId = select.selfUser.id(state);
    const sketch = chatWith(otherUserId);
    const memberships = [{ user: selfId }, { user: otherUserId }];
    const create = async () => {
      const created = await createOnce(sketch, memberships, {
        create: (_, key) =>
          dispatch(GroupChatAction.createChat({ creator: selfId, memberships, type: ChatType.GCDM }, key)),
      });
      sketch.end();

      return created;
    };
    const creation = new Promise<OpenedChat>((resolve, reject) => {
      const unsubscribe = subscribe(() => {
        // The next account's chat with that family is another one.
        if (select.selfUser.id(getState()) !== selfId) return unsubscribe();
        const arrived = select.groupChats.dmByOtherUserId(getState(), otherUserId);
        if (!arrived) return;
        unsubscribe();
        sketch.end();
        resolve(arrived);
      });
      create().then(resolve, reject).finally(unsubscribe);
    }).finally(() => creations.delete(otherUserId));
    creations.set(otherUserId, creation);

    return creation;
  };
