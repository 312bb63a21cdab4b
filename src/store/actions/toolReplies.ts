import type { ItemEnvelope } from '../../types';
import type { AppThunk } from '../types';
import type { Asked } from './ask';
import { addPosts } from './chatPosts';
import { saveChat } from './chatReplies';
import { MinimalUserAction } from './MinimalUserAction';

/** The families and chats that come with a get-together, a care tool or an FYI. */
export const storeUsersAndChats =
  ({ minimalUsers, toolChats, before }: Asked<ItemEnvelope<unknown>>): AppThunk =>
  dispatch => {
    dispatch(MinimalUserAction.setMinimalUsers(minimalUsers));
    for (const chat of toolChats ?? []) {
      dispatch(saveChat({ data: chat, _nsVersion: chat._nsVersion, before }));
    }
  };

/** The post by which a new one stands in the chat where it was made. */
export const storeParentPost =
  (chatId: number | null | undefined, { parentPost }: ItemEnvelope<unknown>): AppThunk =>
  dispatch => {
    if (chatId && parentPost) dispatch(addPosts(chatId, [parentPost], parentPost._nsVersion));
  };
