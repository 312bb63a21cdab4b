import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { EPostType } from '../../constants';
import type { EmojiReaction, GroupChat } from '../../types';
import { ObjectUtil } from '../../utils';
import { idOf, mergeList, plain, uniqueBy, without } from './merging';
import { resetUserData } from './resetUserData';

type ReactionPlace = { groupChatId: number; postId: number };

const initialState: GroupChat[] = [];

/** A refresh takes long, and may arrive after the answers to what was sent and read meanwhile. */
const isOvertaken = (stored: GroupChat, incoming: GroupChat): boolean =>
  incoming._nsVersion < stored._nsVersion ||
  (incoming.membership?.lastReadTs ?? '') < (stored.membership?.lastReadTs ?? '');

/** The own membership changes (read, muted, archived) without a new version of the chat. */
const needsUpdate = (stored: GroupChat, incoming: GroupChat, referenceVersion?: number): boolean =>
  stored._nsVersion < incoming._nsVersion ||
  (!!referenceVersion && stored._nsVersion < referenceVersion) ||
  (!isOvertaken(stored, incoming) && !ObjectUtil.isEqual(stored.membership, incoming.membership));

const findPost = (chats: GroupChat[], { groupChatId, postId }: ReactionPlace) => {
  const chatIndex = plain(chats).findIndex(({ id }) => id === groupChatId);
  const postIndex = plain(chats)[chatIndex]?.posts.findIndex(({ id }) => id === postId) ?? -1;

  return chats[chatIndex]?.posts[postIndex];
};

export const groupChatSlice = createSlice({
  name: 'groupChats',
  initialState,
  reducers: {
    addGroupChats: (state, { payload }: PayloadAction<GroupChat[]>) =>
      mergeList(state, payload, idOf, (stored, incoming) => needsUpdate(stored, incoming)),
    /** A chat that is already here also keeps the older posts that the answer does not repeat. */
    updateGroupChat: (
      state,
      { payload: { data, referenceVersion } }: PayloadAction<{ data: GroupChat; referenceVersion?: number }>,
    ) => {
      const index = plain(state).findIndex(({ id }) => id === data.id);
      const stored = plain(state)[index];

      if (!stored) state.push(data);
      else if (needsUpdate(stored, data, referenceVersion)) {
        state[index] = { ...data, posts: uniqueBy([...data.posts, ...stored.posts], idOf) };
      }
    },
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
  extraReducers: builder => builder.addCase(resetUserData, () => initialState),
});
