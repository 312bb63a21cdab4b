import { forbidden, invalid, notFound } from '../refusal';
import {
  ChatType,
  EPostType,
  EPostUpdateListQueryMode,
  EUploadToDirectory,
  GroupChatActionType,
  GroupChatMuteType,
  type GroupChatPost,
} from '../records';
import { agreementIn } from './agreedCare';
import { chatFor, householdsIn, requireNotBlocked, writePost, type Actor } from './chats';
import { mediaAddress } from './files';
import type { Push } from './events';
import { isAdministrator, staff } from './staff';
import type { Chat, Household, StoredFile, World } from './world';

const pageSize = 50;

const toolPosts = [EPostType.EVENT, EPostType.CARE_ASK, EPostType.CARE_OFFER, EPostType.CARE_SWAP];

export const postFor = (world: World, household: Household, id: number) => {
  for (const chat of world.chats.values()) {
    const post = chat.posts.find(candidate => candidate.id === id);
    if (post) return { chat: chatFor(world, household, chat.id), post };
  }
  throw notFound('post');
};

/** Newest first; the cursor is the oldest post of the page before. */
export const postPage = (chat: Chat, cursor?: number) => {
  const end = cursor === undefined ? chat.posts.length : chat.posts.findIndex(({ id }) => id === cursor);
  if (end < 0) throw invalid('Unknown cursor.');
  const start = Math.max(0, end - pageSize);
  const posts = chat.posts.slice(start, end).reverse();
  return { posts, next: start > 0 ? posts.at(-1)?.id : undefined };
};

/** What happened at the given time or since, in one answer. */
export const postActivity = (chat: Chat, since: string, mode: EPostUpdateListQueryMode) =>
  chat.posts
    .filter(
      ({ createdTs, updatedTs = createdTs }) =>
        updatedTs >= since && (mode === EPostUpdateListQueryMode.ALL_NEW_ACTIVITY || updatedTs > createdTs),
    )
    .reverse();

const previews: Partial<Record<EPostType, string>> = {
  [EPostType.PHOTO]: 'sent a photo',
  [EPostType.VIDEO]: 'sent a video',
  [EPostType.DOCUMENT]: 'sent a file',
  [EPostType.CARE_ASK]: 'asked for care',
  [EPostType.CARE_OFFER]: 'offered care',
  [EPostType.CARE_SWAP]: 'asked for a care swap',
};

const postEvent = (chat: Chat, post: GroupChatPost, actionType: Push['event']['actionType']) => ({
  actionType,
  actionGroupChatId: chat.id,
  actionGroupChatPostId: post.id,
  actionGroupChatPostType: post.type,
  actionUserId: post.fromUser,
  actionFamilyMemberId: post.fromFamilyMember ?? undefined,
  actionRelatedToolId: toolPosts.includes(post.type) ? (post.relatedTool ?? undefined) : undefined,
});

/** Tells the members of a new post without alerting them. */
export const quietNews = (chat: Chat, post: GroupChatPost): Push => ({
  to: householdsIn(chat),
  event: postEvent(chat, post, 'group-chat-posted-message'),
});

/** Alerts the members that have not muted the chat, except the author. */
export const postNews = (world: World, chat: Chat, post: GroupChatPost): Push[] => {
  const author = world.households.get(post.fromUser);
  const familyName = author?.familyName ?? '';
  const text = previews[post.type] ?? post.text ?? '';
  const title = chat.type === ChatType.GCDM ? familyName : chat.topic || nameOfCommunity(world, chat);
  const event = {
    ...postEvent(chat, post, post.byAdmin ? 'group-chat-posted-admin-message' : 'group-chat-posted-message'),
    actionProfileImageUrl: author?.profilePhotoUrl ?? undefined,
  };

  const wantsAlert = ({ user, muting }: Chat['memberships'][number]) =>
    user !== post.fromUser && muting === GroupChatMuteType.NONE;
  return [
    {
      to: chat.memberships.filter(wantsAlert).map(({ user }) => user),
      event,
      alert: { title, body: chat.type === ChatType.GCDM ? text : `${familyName}: ${text}` },
    },
    { to: chat.memberships.filter(member => !wantsAlert(member)).map(({ user }) => user), event },
  ];
};

const nameOfCommunity = (world: World, chat: Chat) =>
  (chat.directory && world.directories.get(chat.directory)?.name) || '';

export type NewPost = {
  type?: EPostType | null;
  text?: string | null;
  photoFilename?: string | null;
  filename?: string | null;
  originalFilename?: string | null;
};

const uploaded = (world: World, household: Household, chat: Chat, name: string | null | undefined) => {
  const folders = [chat.s3FilesSubpath, ...(isAdministrator(household.id) ? ['admin'] : [])];
  for (const folder of folders) {
    const path = `${EUploadToDirectory.POSTS}/${folder}/${name}`;
    const file = world.files.get(path);
    if (file) return { url: mediaAddress(path), file };
  }
  throw invalid('The file was not uploaded for this chat.');
};

const contentOf = (
  post: NewPost,
  find: (name: string | null | undefined) => { url: string; file: StoredFile },
): Partial<GroupChatPost> & Pick<GroupChatPost, 'type'> => {
  switch (post.type ?? EPostType.MESSAGE) {
    case EPostType.MESSAGE:
      if (!post.text?.trim()) throw invalid('A message needs a text.');
      return { type: EPostType.MESSAGE, text: post.text };
    case EPostType.PHOTO: {
      const { url, file } = find(post.photoFilename);
      return { type: EPostType.PHOTO, photoUrl: url, photoWidth: file.width, photoHeight: file.height };
    }
    case EPostType.VIDEO: {
      const { url, file } = find(post.filename);
      return {
        type: EPostType.VIDEO,
        fileUrl: url,
        videoWidth: file.width,
        videoHeight: file.height,
        originalFilename: post.originalFilename,
      };
    }
    case EPostType.DOCUMENT:
      return {
        type: EPostType.DOCUMENT,
        fileUrl: find(post.filename).url,
        originalFilename: post.originalFilename,
      };
    default:
      throw invalid('Such a post is not written by hand.');
  }
};

/** Whatever one of them has blocked, two families can talk about the care that they have agreed on. */
export const requireMayWrite = (world: World, sender: Household, chat: Chat) => {
  if (!agreementIn(world, chat.id)) requireNotBlocked(world, sender, householdsIn(chat));
};

/** Also for accounts of the staff, which write into chats that they are no members of. */
export const post = (world: World, { household, member }: Actor, chat: Chat, content: NewPost) => {
  requireMayWrite(world, household, chat);
  const written = writePost(world, chat, {
    ...contentOf(content, name => uploaded(world, household, chat, name)),
    fromUser: household.id,
    fromFamilyMember: member,
    byAdmin: Object.values(staff).includes(household.id),
  });
  return { post: written, pushes: postNews(world, chat, written) };
};

export const postChanged = (world: World, chat: Chat, changedPost: GroupChatPost): Push[] => {
  changedPost.updatedTs = world.clock.stamp();
  chat._nsVersion = world.versions.next();
  return [{ to: householdsIn(chat), event: postEvent(chat, changedPost, 'group-chat-post-updated') }];
};

const requireAuthor = (household: Household, written: GroupChatPost) => {
  if (written.fromUser !== household.id) throw forbidden('This post is by another family.');
};

export const editPost = (world: World, household: Household, id: number, text: string): Push[] => {
  const { chat, post: written } = postFor(world, household, id);
  requireAuthor(household, written);
  requireMayWrite(world, household, chat);
  if (written.gcAction?.type === GroupChatActionType.MESSAGE_DELETED) throw notFound('post');
  if (written.type !== EPostType.MESSAGE || !text.trim()) throw invalid('Only a text can be edited.');
  written.text = text;
  return postChanged(world, chat, written);
};

/** The post stays as a line that says so: devices never drop a post they hold. */
export const deletePost = (world: World, { household, member }: Actor, id: number): Push[] => {
  const { chat, post: written } = postFor(world, household, id);
  requireAuthor(household, written);
  const remains: GroupChatPost = {
    id,
    type: EPostType.GC_ACTION,
    fromUser: written.fromUser,
    fromFamilyMember: written.fromFamilyMember,
    createdTs: written.createdTs,
    emojiReactions: [],
    gcAction: {
      type: GroupChatActionType.MESSAGE_DELETED,
      actionUser: household.id,
      actionFamilyMember: member,
      createdTs: written.createdTs,
    },
  };
  chat.posts[chat.posts.indexOf(written)] = remains;
  return postChanged(world, chat, remains);
};

/** A household has one reaction to a post; without a text it takes that back. */
export const react = (world: World, household: Household, id: number, text?: string) => {
  const { chat, post: written } = postFor(world, household, id);
  const ofOthers = (written.emojiReactions ?? []).filter(({ fromUser }) => fromUser !== household.id);
  written.emojiReactions = text
    ? [{ id: world.nextId(), text, createdTs: world.clock.stamp(), fromUser: household.id }, ...ofOthers]
    : ofOthers;
  return { post: written, pushes: postChanged(world, chat, written) };
};
