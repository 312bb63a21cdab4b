import type { FastifyInstance } from 'fastify';
import { array, number, object, string } from 'yup';

import { bodyOf, callerOf, idOf, nothing, originOf, queryOf, type Caller } from '../api';
import { oneOf, text, type FieldsOf } from '../fields';
import {
  ChatType,
  EPostType,
  EPostUpdateListQueryMode,
  GroupChatMuteType,
  type GroupChatChanges,
  type GroupChatPost,
  type NewGroupChat,
  type NewPost,
} from '../records';
import {
  archiveChat,
  changeChat,
  chatAnswer,
  chatFor,
  leaveChat,
  markRead,
  muteChat,
  ownChats,
  startChat,
  usersInPosts,
} from '../world/chats';
import { openFyiChat } from '../world/fyiChats';
import { deletePost, editPost, post, postActivity, postFor, postPage, react } from '../world/posts';
import { minimalUsers } from '../world/profiles';
import type { World } from '../world/world';

const chatBody = object({
  type: oneOf(ChatType),
  topic: text.max(100),
  memberships: array(object({ user: number().required() })).required(),
} satisfies Omit<FieldsOf<NewGroupChat | GroupChatChanges>, 'creator'>);

const postBody = object({
  type: oneOf(EPostType),
  text,
  photoFilename: text,
  filename: text,
  originalFilename: text,
} satisfies FieldsOf<NewPost>);

const muteBody = object({
  muting: oneOf(GroupChatMuteType).required(),
});

const textBody = object({ text: string().required() });

export const chatRoutes = (api: FastifyInstance, world: World) => {
  const postAnswer = (written: GroupChatPost, { household }: Caller) => ({
    data: written,
    minimalUsers: usersInPosts(world, [written], household),
    _nsVersion: world.versions.current,
  });

  api.get('/corvane/group_chats', async request => {
    const { household } = callerOf(request);
    const { memberships, users } = ownChats(world, household);
    return {
      data: memberships,
      minimalUsers: minimalUsers(world, users, household),
      _nsVersion: world.versions.current,
    };
  });

  api.post('/corvane/group_chats', async request => {
    const caller = callerOf(request);
    const { memberships, ...body } = bodyOf(chatBody, request);
    const { chat, pushes } = startChat(world, caller, {
      ...body,
      users: memberships.map(({ user }) => user),
    });
    request.news = pushes;
    return chatAnswer(world, chat, caller.household);
  });

  api.post('/corvane/group_chats/initialize_fyi_chat', async request => {
    const { household } = callerOf(request);
    const { fyiId } = bodyOf(object({ fyiId: number().required() }), request);
    const { chat, pushes } = openFyiChat(world, household, fyiId);
    request.news = pushes;
    return chatAnswer(world, chat, household);
  });

  api.get('/corvane/group_chats/:id', async request => {
    const { household } = callerOf(request);
    return chatAnswer(world, chatFor(world, household, idOf(request)), household);
  });

  api.put('/corvane/group_chats/:id', async request => {
    const caller = callerOf(request);
    const { memberships, topic } = bodyOf(chatBody, request);
    const users = memberships.map(({ user }) => user);
    const { chat, pushes } = changeChat(world, caller, idOf(request), { topic, users });
    request.news = pushes;
    return chatAnswer(world, chat, caller.household);
  });

  for (const [path, archived] of [['archive_chat', true] as const, ['unarchive_chat', false] as const]) {
    api.post(`/corvane/group_chats/:id/${path}`, async request => {
      const { household } = callerOf(request);
      const { chat, pushes } = archiveChat(world, household, idOf(request), archived);
      request.news = pushes;
      return chatAnswer(world, chat, household);
    });
  }

  api.post('/corvane/group_chats/:id/mute', async request => {
    const { household } = callerOf(request);
    const { muting } = bodyOf(muteBody, request);
    const { chat, pushes } = muteChat(world, household, idOf(request), muting);
    request.news = pushes;
    return chatAnswer(world, chat, household);
  });

  api.post('/corvane/group_chats/:id/mark_read', async request => {
    const { household } = callerOf(request);
    return chatAnswer(world, markRead(world, household, idOf(request)), household);
  });

  api.post('/corvane/group_chats/:id/exit_chat', async (request, reply) => {
    request.news = leaveChat(world, callerOf(request), idOf(request));
    return nothing(reply);
  });

  api.post('/corvane/group_chats/:id/create_post', async request => {
    const caller = callerOf(request);
    const chat = chatFor(world, caller.household, idOf(request));
    request.news = post(world, caller, chat, bodyOf(postBody, request)).pushes;
    return chatAnswer(world, chat, caller.household);
  });

  api.get('/corvane/group_chat_posts', async request => {
    const { household } = callerOf(request);
    const { group_chat_id, cursor, update_cursor_ts, query_mode } = queryOf(request);
    const chat = chatFor(world, household, Number(group_chat_id));
    const page = update_cursor_ts
      ? { posts: postActivity(chat, update_cursor_ts, query_mode as EPostUpdateListQueryMode) }
      : postPage(chat, cursor ? Number(cursor) : undefined);

    return {
      data: page.posts,
      minimalUsers: usersInPosts(world, page.posts, household),
      next:
        'next' in page && page.next
          ? `${originOf(request)}/v4/corvane/group_chat_posts?group_chat_id=${chat.id}&cursor=${page.next}`
          : undefined,
      _nsVersion: world.versions.current,
    };
  });

  api.get('/corvane/group_chat_posts/:id', async request => {
    const caller = callerOf(request);
    return postAnswer(postFor(world, caller.household, idOf(request)).post, caller);
  });

  api.patch('/corvane/group_chat_posts/:id', async (request, reply) => {
    const { text } = bodyOf(textBody, request);
    request.news = editPost(world, callerOf(request).household, idOf(request), text);
    return nothing(reply);
  });

  api.delete('/corvane/group_chat_posts/:id', async (request, reply) => {
    request.news = deletePost(world, callerOf(request), idOf(request));
    return nothing(reply);
  });

  api.post('/corvane/group_chat_posts/:id/add_reaction', async request => {
    const caller = callerOf(request);
    const { text } = bodyOf(textBody, request);
    const { post: written, pushes } = react(world, caller.household, idOf(request), text);
    request.news = pushes;
    return postAnswer(written, caller);
  });

  api.delete('/corvane/group_chat_posts/:id/remove_reaction', async request => {
    const caller = callerOf(request);
    const { post: written, pushes } = react(world, caller.household, idOf(request));
    request.news = pushes;
    return postAnswer(written, caller);
  });
};
