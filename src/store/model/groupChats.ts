import { EPostType, EToolType } from '../../constants';
import {
  ChatType,
  DefaultChatSubtype,
  type ChatActionRecord,
  type Directory,
  type DirectoryMap,
  type EmojiReaction,
  type GroupChat,
  type GroupChatMembership,
  type GroupChatPost,
  type KnownUser,
  type MembershipWithChat,
  type UserMap,
} from '../../types';
import { resolveActors, type ResolvedAvailability } from './availabilities';
import type { ResolvedCareAsk, ResolvedCareOffer, ResolvedCareSwap } from './careTools';
import { getDirectoriesWithAncestors, getDirectoryWithDescendants, isTerminal } from './directoryTree';
import type { ResolvedFyi } from './fyis';
import { simpleGetInferredDirectories } from './inferredDirectories';
import { latest, newest, type Newest } from './versioning';

/** What the view of a chat is kept under. */
export const viewKeyOf = (chatId: number | string) => `GC-${chatId}`;

// A household that the store does not know is absent wherever a record names one.

export type ResolvedEmojiReaction = Omit<EmojiReaction, 'fromUser'> & { fromUser?: KnownUser };
export type ResolvedPost = Omit<GroupChatPost, 'fromUser' | 'emojiReactions'> & {
  fromUser?: KnownUser;
  emojiReactions: readonly ResolvedEmojiReaction[];
  /** Not for a line about a change, nor for a get-together of other families. */
  isNews: boolean;
};
type ResolvedMembership = Omit<GroupChatMembership, 'user'> & { user?: KnownUser };
type ResolvedChatAction = Omit<ChatActionRecord, 'actionUser' | 'relatedUsers'> & {
  actionUser?: KnownUser;
  relatedUsers: KnownUser[];
};

type ToolMap<Tool> = Readonly<Record<number, Tool | undefined>>;

/** The records that chats refer to, by id. */
export type ItemMaps = {
  userMap: UserMap;
  a10yMap: ToolMap<ResolvedAvailability>;
  careAskMap: ToolMap<ResolvedCareAsk>;
  careOfferMap: ToolMap<ResolvedCareOffer>;
  careSwapMap: ToolMap<ResolvedCareSwap>;
  fyiMap: ToolMap<ResolvedFyi>;
};

export type ResolvedTool =
  ResolvedAvailability | ResolvedCareAsk | ResolvedCareOffer | ResolvedCareSwap | ResolvedFyi;

/** A chat as screens see it: with records in the place of ids. */
export type ResolvedChat = Omit<
  GroupChat,
  'creator' | 'directory' | 'memberships' | 'posts' | 'actions' | 'topic'
> & {
  /** Null for a chat that nobody created. */
  creator?: KnownUser | null;
  directory?: Directory;
  memberships: ResolvedMembership[];
  posts: ResolvedPost[];
  actions: ResolvedChatAction[];
  topic: string;
  /** The communities the chat belongs to; the first one gives it its community's name. */
  inferredDirectories: Directory[];
  /** The get-together, care tool or FYI that the chat is about; absent when it is gone. */
  parentToolObject?: ResolvedTool;
};

/**
 * The chat as the store keeps it, with the signed-in household's own membership
 * inside. That membership carries the version of the answer it came with.
 */
export const normalizeGroupChat = ({
  data: { groupChat, ...membership },
  _nsVersion,
}: {
  data: MembershipWithChat;
  _nsVersion?: number;
}): GroupChat => ({ ...groupChat, membership: { ...membership, _nsVersion } });

/** A chat and the household's own membership in it change apart from each other. */
export const newestChat: Newest<GroupChat> = (stored, incoming, before) => {
  const chat = newest(stored, incoming);
  const membership =
    stored.membership && incoming.membership
      ? latest(stored.membership, incoming.membership, before?.membership)
      : (stored.membership ?? incoming.membership);

  return chat.membership === membership ? chat : { ...chat, membership };
};

const noReactions: readonly ResolvedEmojiReaction[] = [];

export const resolveReactions = (
  reactions: readonly EmojiReaction[] | null | undefined,
  users: UserMap,
): readonly ResolvedEmojiReaction[] =>
  reactions?.length
    ? reactions.map(reaction => ({ ...reaction, fromUser: users[reaction.fromUser] }))
    : noReactions;

type GetTogetherMap = ItemMaps['a10yMap'];

const isNews = ({ type, relatedTool }: GroupChatPost, getTogethers: GetTogetherMap) =>
  type === EPostType.EVENT
    ? !!getTogethers[relatedTool ?? 0]
    : type !== EPostType.GC_ACTION && type !== EPostType.EVENT_ACTION;

export const denormalizeGroupChatPost = (
  post: GroupChatPost,
  users: UserMap,
  getTogethers: GetTogetherMap,
): ResolvedPost => ({
  ...post,
  fromUser: users[post.fromUser],
  emojiReactions: resolveReactions(post.emojiReactions, users),
  isNews: isNews(post, getTogethers),
});

const topicsBySubtype: Partial<Record<DefaultChatSubtype, string>> = {
  [DefaultChatSubtype.COMMUNITY]: 'Community Chat',
  [DefaultChatSubtype.NEWSLETTER_SUMMARY]: 'Newsletter summaries',
  [DefaultChatSubtype.NEWSLETTER_FYI]: 'Newsletter fyis',
};

/** A community's own chats have a name even when nobody gave them one. */
const getTopic = ({ type, defaultChatSubtype, topic }: GroupChat) =>
  topic || (type === ChatType.DEFAULT && defaultChatSubtype && topicsBySubtype[defaultChatSubtype]) || '';

const noTools: ToolMap<ResolvedTool> = {};

/** The get-togethers, care tools or FYIs among which the one that the chat is about is found. */
export const getParentTools = ({ type }: GroupChat, maps: ItemMaps): ToolMap<ResolvedTool> => {
  const toolMaps: Partial<Record<ChatType, ToolMap<ResolvedTool>>> = {
    [ChatType.FYI]: maps.fyiMap,
    [ChatType.EVENT]: maps.a10yMap,
    [ChatType.CARE_ASK]: maps.careAskMap,
    [ChatType.CARE_OFFER]: maps.careOfferMap,
    [ChatType.CARE_SWAP]: maps.careSwapMap,
  };

  return toolMaps[type] ?? noTools;
};

/** What the households have in common, as seen from the first one that is known. */
export const inferDirectories = (
  reference: KnownUser | null | undefined,
  others: readonly (KnownUser | undefined)[],
  directoryMap: DirectoryMap,
): Directory[] => {
  const known = others.flatMap(user => user ?? []);
  const from = reference ?? known[0];

  return from ? simpleGetInferredDirectories(from, known, directoryMap) : [];
};

const getChatDirectories = (
  { type, directory }: GroupChat,
  creator: KnownUser | null | undefined,
  memberships: readonly ResolvedMembership[],
  tool: ResolvedTool | undefined,
  directoryMap: DirectoryMap,
): Directory[] => {
  if (type === ChatType.FYI) {
    const community = tool?.toolType === EToolType.FYI ? tool.directory : undefined;
    return community ? getDirectoriesWithAncestors([community.id], directoryMap) : [];
  }
  if (type === ChatType.DEFAULT && directory) {
    return directoryMap[directory]?.isMacroDir
      ? getDirectoryWithDescendants(directory, directoryMap)
      : getDirectoriesWithAncestors([directory], directoryMap);
  }

  return inferDirectories(
    creator,
    memberships.map(({ user }) => user),
    directoryMap,
  );
};

export const denormalizeGroupChat = (
  chat: GroupChat,
  directoryMap: DirectoryMap,
  users: UserMap,
  tools: ToolMap<ResolvedTool>,
  getTogethers: GetTogetherMap,
): ResolvedChat => {
  const parentToolObject = tools[chat.parentTool ?? 0];
  const creator = chat.creator ? users[chat.creator] : null;
  const memberships = chat.memberships.map(membership => ({ ...membership, user: users[membership.user] }));
  const directories = getChatDirectories(chat, creator, memberships, parentToolObject, directoryMap);

  return {
    ...chat,
    creator,
    directory: directoryMap[chat.directory ?? 0],
    memberships,
    posts: chat.posts.map(post => denormalizeGroupChatPost(post, users, getTogethers)),
    actions: (chat.actions ?? []).map(action => ({ ...action, ...resolveActors(action, users) })),
    topic: getTopic(chat),
    inferredDirectories: [
      ...directories.filter(isTerminal),
      ...directories.filter(directory => !isTerminal(directory)),
    ],
    parentToolObject,
  };
};
