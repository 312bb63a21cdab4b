import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { EPostType } from '../../constants';
import type { EmojiReaction, GroupChat } from '../../types';
import { idOf, uniqueBy } from '../../utils';
import { newestChat } from '../model/groupChats';
import { withLocalCopies } from '../model/posts';
import type { Newest } from '../model/versioning';
import { mergeItem, merging, mergingList, plain, without } from './merging';

type ReactionPlace = { groupChatId: number; postId: number };

/** News of a post can be quicker than the answer that made it, so either may know the device's own copies. */
const keepingCopies =
  (choose: Newest<GroupChat>): Newest<GroupChat> =>
  (stored, incoming, before) => {
    const chat = choose(stored, incoming, before);
    const posts = [stored, incoming].reduce((kept, other) => withLocalCopies(other.posts, kept), chat.posts);

    return posts === chat.posts ? chat : { ...chat, posts };
  };

/** An answer about one chat does not repeat its older posts. */
const keepingPosts =
  (version: number): Newest<GroupChat> =>
  (stored, incoming, before) => {
    const chat = newestChat(stored, incoming, before);

    return version > stored._nsVersion
      ? { ...chat, posts: uniqueBy([...incoming.posts, ...stored.posts], idOf) }
      : chat;
  };

const findPost = (chats: GroupChat[], { groupChatId, postId }: ReactionPlace) => {
  const chatIndex = plain(chats).findIndex(({ id }) => id === groupChatId);
  const postIndex = plain(chats)[chatIndex]?.posts.findIndex(({ id }) => id === postId) ?? -1;

  return chats[chatIndex]?.posts[postIndex];
};

export const groupChatSlice = createSlice({
  name: 'groupChats',
  initialState: [] as GroupChat[],
  reducers: {
    addGroupChats: mergingList<GroupChat>(idOf, keepingCopies(newestChat)),
    /** Posts that come without their chat are laid into the stored one, and have a version of their own. */
    updateGroupChat: merging(
      (
        state: GroupChat[],
        { data, referenceVersion = data._nsVersion }: { data: GroupChat; referenceVersion?: number },
        before,
      ) => mergeItem(state, data, idOf, keepingCopies(keepingPosts(referenceVersion)), before),
    ),
    exitGroupChat: (state, { payload }: PayloadAction<{ groupChatId: number }>) =>
      without(state, ({ id }) => id === payload.groupChatId),
    /** No answer ever says that a post is gone, and `updateGroupChat` keeps those that are left out. */
    removeEmailPost: (state, { payload }: PayloadAction<{ groupChatId: number; emailId: number }>) => {
      const chat = state[plain(state).findIndex(({ id }) => id === payload.groupChatId)];
      if (chat) {
        chat.posts = without(
          chat.posts,
          ({ type, email }) => type === EPostType.EMAIL && email === payload.emailId,
        );
      }
    },
    /** A household has one reaction on a post: the new one replaces its earlier one. */
    addPostReaction: (
      state,
      { payload: { reaction, ...place } }: PayloadAction<ReactionPlace & { reaction: EmojiReaction }>,
    ) => {
      const post = findPost(state, place);
      if (post) {
        post.emojiReactions = uniqueBy(
          [reaction, ...(post.emojiReactions ?? [])],
          ({ fromUser }) => fromUser,
        );
      }
    },
    removePostReaction: (
      state,
      { payload: { fromUserId, ...place } }: PayloadAction<ReactionPlace & { fromUserId: number }>,
    ) => {
      const post = findPost(state, place);
      if (post?.emojiReactions) {
        post.emojiReactions = without(post.emojiReactions, ({ fromUser }) => fromUser === fromUserId);
      }
    },
  },
});
