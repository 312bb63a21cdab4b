import { randomUUID } from 'node:crypto';

import { forbidden, invalid, notFound, refused } from '../refusal';
import {
  ChatType,
  DefaultChatSubtype,
  EDirectoryRole,
  EPostType,
  GroupChatActionType,
  GroupChatMuteType,
  type ChatActionRecord,
  type GroupChat,
  type GroupChatPost,
  type MembershipEnvelope,
  type MembershipWithChat,
} from '../records';
import { day, hour } from './clock';
import { belongsTo, holdsRole } from './directories';
import type { Push } from './events';
import { areNeighbours, householdOf, minimalUsers } from './profiles';
import { staff } from './staff';
import type { CareTool, Chat, Household, Membership, World } from './world';

/** Who acts: a household by one of its adults. */
export type Actor = { household: Household; member?: number };

const recentPosts = 20;

/** Nobody wrote these, so they are not counted as comments. */
const historyLines = [EPostType.GC_ACTION, EPostType.EVENT_ACTION, EPostType.FYI_ACTION];

export const householdsIn = (chat: Chat | undefined) => chat?.memberships.map(({ user }) => user) ?? [];

export const isIn = (chat: Chat | undefined, household: number) =>
  !!chat?.memberships.some(({ user }) => user === household);

export const defaultChatOf = (world: World, community: number, subtype: DefaultChatSubtype) =>
  [...world.chats.values()].find(
    ({ directory, defaultChatSubtype }) => directory === community && defaultChatSubtype === subtype,
  );

// What a member sees

const shownChat = ({ memberships, posts, ...chat }: Chat): GroupChat => ({
  ...chat,
  // How others keep their chat list is their own business.
  memberships: memberships.map(({ user, lastReadTs, joinedTs }) => ({ user, lastReadTs, joinedTs })),
  posts: posts.slice(-recentPosts).reverse(),
  postCount: posts.filter(({ type }) => !historyLines.includes(type)).length,
});

const shownMembership = (chat: Chat, { mutedUntil, ...membership }: Membership): MembershipWithChat => ({
  ...membership,
  groupChat: shownChat(chat),
});

const usersOf = (posts: GroupChatPost[]) =>
  posts.flatMap(post => [
    post.fromUser,
    ...((post.gcAction ?? post.eventAction)?.relatedUsers ?? []),
    ...(post.emojiReactions ?? []).map(({ fromUser }) => fromUser),
  ]);

export const usersInPosts = (world: World, posts: GroupChatPost[], viewer: Household) =>
  minimalUsers(world, usersOf(posts), viewer);

const usersInChat = (chat: Chat) => [
  ...householdsIn(chat),
  ...usersOf(chat.posts.slice(-recentPosts)),
  ...(chat.creator ? [chat.creator] : []),
];

export const membershipIn = (chat: Chat, household: Household): Membership => {
  const membership = chat.memberships.find(({ user }) => user === household.id);
  if (!membership) throw forbidden('The family is not in this chat.');
  return membership;
};

export const chatFor = (world: World, household: Household, id: number): Chat => {
  const chat = world.chats.get(id);
  if (!chat) throw notFound('chat');
  membershipIn(chat, household);
  return chat;
};

export const chatAnswer = (world: World, chat: Chat, viewer: Household): MembershipEnvelope => {
  const membership = membershipIn(chat, viewer);
  return {
    data: shownMembership(chat, membership),
    minimalUsers: minimalUsers(world, usersInChat(chat), viewer),
    _nsVersion: membership._nsVersion,
  };
};

const chatsOf = (world: World, household: Household) =>
  [...world.chats.values()].filter(chat => isIn(chat, household.id));

/** Past and archived ones too: the app deletes what a list leaves out. */
export const ownChats = (world: World, household: Household) => {
  const chats = chatsOf(world, household);
  return {
    memberships: chats.map(chat => shownMembership(chat, membershipIn(chat, household))),
    users: chats.flatMap(usersInChat),
  };
};

// Changes

export const addMembership = (world: World, chat: Chat, user: number, joinedTs = world.clock.stamp()) => {
  if (isIn(chat, user)) return;
  chat._nsVersion = world.versions.next();
  chat.memberships.push({
    user,
    archived: false,
    muting: GroupChatMuteType.NONE,
    joinedTs,
    chatListSortKey: chat.posts.at(-1)?.createdTs ?? joinedTs,
    _nsVersion: chat._nsVersion,
  });
};

/** Open to whoever has it, so nobody may guess it. */
export const newAlbumAddress = () => `/albums/${randomUUID()}`;

export const removeMemberships = (world: World, chat: Chat, users: number[]) => {
  const staying = chat.memberships.filter(({ user }) => !users.includes(user));
  // Who has gone would go on seeing the chat's photos.
  if (chat.shareableAlbumUrl && staying.length < chat.memberships.length) {
    chat.shareableAlbumUrl = newAlbumAddress();
  }
  chat.memberships = staying;
  chat._nsVersion = world.versions.next();
  for (const membership of chat.memberships) membership._nsVersion = chat._nsVersion;
};

export const addChat = (
  world: World,
  record: Partial<Omit<Chat, 'memberships'>>,
  members: Iterable<number>,
): Chat => {
  const id = world.nextId();
  const chat: Chat = {
    id,
    type: ChatType.DEFAULT,
    isActive: true,
    isImplicitEveryoneChat: false,
    isExplicitEveryoneChat: false,
    s3FilesSubpath: `chat-${id}`,
    memberships: [],
    posts: [],
    actions: [],
    createdTs: world.clock.stamp(),
    _nsVersion: world.versions.next(),
    ...record,
  };
  if (chat.type === ChatType.DEFAULT) chat.defaultChatSubtype ??= DefaultChatSubtype.FREEFORM;
  world.chats.set(id, chat);
  for (const user of members) addMembership(world, chat, user, chat.createdTs);
  return chat;
};

export const writePost = (
  world: World,
  chat: Chat,
  post: Partial<GroupChatPost> & Pick<GroupChatPost, 'type' | 'fromUser'>,
): GroupChatPost => {
  const createdTs = post.createdTs ?? world.clock.stamp();
  const written = { id: world.nextId(), emojiReactions: [], ...post, createdTs, updatedTs: createdTs };
  chat.posts.push(written);
  chat._nsVersion = world.versions.next();
  for (const membership of chat.memberships) {
    membership.chatListSortKey = createdTs;
    membership._nsVersion = chat._nsVersion;
  }
  return written;
};

/** A line of the chat's own history. */
export const writeAction = (
  world: World,
  chat: Chat,
  { household, member }: Actor,
  type: GroupChatActionType,
  relatedUsers?: number[],
  createdTs = world.clock.stamp(),
) => {
  const gcAction: ChatActionRecord = {
    type,
    actionUser: household.id,
    actionFamilyMember: member,
    relatedUsers,
    createdTs,
  };
  chat.actions.push(gcAction);
  writePost(world, chat, {
    type: EPostType.GC_ACTION,
    fromUser: household.id,
    fromFamilyMember: member,
    gcAction,
    createdTs,
  });
};

export const chatEvent = (
  actionType: Push['event']['actionType'],
  chat: Chat,
  to = householdsIn(chat),
): Push => ({
  to,
  event: { actionType, actionGroupChatId: chat.id },
});

export const careToolsOf = (world: World): CareTool[] => [
  ...world.careAsks.values(),
  ...world.careOffers.values(),
  ...world.careSwaps.values(),
];

/** Who is in a chat is in the chats of its care tools too, and nobody else. */
const alignCareChats = (world: World, parent: Chat, joinedTs?: string): Push[] => {
  const members = householdsIn(parent);
  const newcomers = new Set<number>();

  const pushes = careToolsOf(world).flatMap(({ parentGroupChat, toolChat }) => {
    const chat = parentGroupChat === parent.id && world.chats.get(toolChat ?? 0);
    if (!chat) return [];
    const present = householdsIn(chat);
    const gone = present.filter(user => !members.includes(user));
    const added = members.filter(user => !present.includes(user));
    if (gone.length + added.length === 0) return [];

    removeMemberships(world, chat, gone);
    for (const user of added) {
      addMembership(world, chat, user, joinedTs);
      newcomers.add(user);
    }
    const staying = present.filter(user => members.includes(user));
    return [chatEvent('group-chat-updated', chat, staying), chatEvent('group-chat-deleted', chat, gone)];
  });

  // They lack the tools as well as their chats.
  return [...pushes, { to: [...newcomers], event: { actionType: 'all-data-changed' } }];
};

const directChatOf = (world: World, one: number, other: number) =>
  [...world.chats.values()].find(chat => chat.type === ChatType.GCDM && isIn(chat, one) && isIn(chat, other));

const requireReachable = (world: World, household: Household, users: number[]) => {
  const reachable = users.every(
    user => Object.values(staff).includes(user) || areNeighbours(world, household, householdOf(world, user)),
  );
  if (!reachable) throw forbidden('Chats are for families that share a community.');
};

/** For what these families will read: a blocked one may write nothing that only those who blocked it would. */
export const requireNotBlocked = (
  world: World,
  sender: Household,
  families: number[],
  refusal = 'You can’t send messages to this family.',
) => {
  const readers = families.filter(family => family !== sender.id);
  const isBlocked = (reader: number) => world.households.get(reader)?.bonds.get(sender.id)?.isBlocked;
  if (readers.length > 0 && readers.every(isBlocked)) throw refused(refusal, 403);
};

export const startChat = (
  world: World,
  actor: Actor,
  { type, topic, users }: { type?: ChatType | null; topic?: string | null; users: number[] },
): { chat: Chat; pushes: Push[] } => {
  const { household } = actor;
  const invited = [...new Set(users)].filter(user => user !== household.id);
  requireReachable(world, household, invited);

  if (type === ChatType.GCDM) {
    const [other] = invited;
    if (other === undefined || invited.length > 1) throw invalid('A direct chat is between two families.');
    const existing = directChatOf(world, household.id, other);
    if (existing) return { chat: existing, pushes: [] };
  } else if (type && type !== ChatType.DEFAULT) {
    throw invalid('Such a chat comes with its tool.');
  } else if (!topic?.trim()) {
    throw invalid('A group chat needs a topic.');
  }
  requireNotBlocked(world, household, invited);

  const chat = addChat(
    world,
    {
      type: type ?? ChatType.DEFAULT,
      topic: topic?.trim() ?? '',
      creator: household.id,
      creatorFamilyMember: actor.member,
    },
    [household.id, ...invited],
  );
  writeAction(world, chat, actor, GroupChatActionType.CREATED);

  const created = chatEvent('group-chat-created', chat, invited);
  if (chat.type !== ChatType.GCDM) {
    created.alert = { title: chat.topic ?? '', body: `${household.familyName} started this chat with you.` };
  }
  return { chat, pushes: [created, chatEvent('group-chat-created', chat, [household.id])] };
};

export const changeChat = (
  world: World,
  actor: Actor,
  id: number,
  { topic, users }: { topic?: string | null; users: number[] },
): { chat: Chat; pushes: Push[] } => {
  const { household } = actor;
  const chat = chatFor(world, household, id);
  if (chat.defaultChatSubtype !== DefaultChatSubtype.FREEFORM || chat.creator !== household.id) {
    throw forbidden('Only the family that started a group chat can change it.');
  }
  const present = householdsIn(chat);
  const added = [...new Set(users)].filter(user => !present.includes(user));
  const removed = present.filter(user => user !== household.id && !users.includes(user));
  const newTopic = topic?.trim() !== chat.topic && topic?.trim();
  requireReachable(world, household, added);
  if (added.length > 0 || newTopic) requireNotBlocked(world, household, users);

  if (newTopic) {
    chat.topic = newTopic;
    writeAction(world, chat, actor, GroupChatActionType.TOPIC_UPDATED);
  }
  if (removed.length > 0) {
    removeMemberships(world, chat, removed);
    writeAction(world, chat, actor, GroupChatActionType.MEMBER_REMOVED, removed);
  }
  if (added.length > 0) {
    for (const user of added) addMembership(world, chat, user);
    writeAction(world, chat, actor, GroupChatActionType.MEMBER_ADDED, added);
  }

  const staying = householdsIn(chat).filter(user => !added.includes(user));
  return {
    chat,
    pushes: [
      chatEvent('group-chat-updated', chat, staying),
      {
        ...chatEvent('group-chat-created', chat, added),
        alert: { title: chat.topic ?? '', body: `${household.familyName} added you to this chat.` },
      },
      chatEvent('group-chat-deleted', chat, removed),
      ...alignCareChats(world, chat),
    ],
  };
};

export const leaveChat = (world: World, actor: Actor, id: number): Push[] => {
  const { household } = actor;
  const chat = chatFor(world, household, id);
  const mayBeLeft = [DefaultChatSubtype.FREEFORM, DefaultChatSubtype.OPT_OUT_COMMUNITY_CHAT];
  if (!chat.defaultChatSubtype || !mayBeLeft.includes(chat.defaultChatSubtype)) {
    throw forbidden('This chat comes with its community or tool and cannot be left alone.');
  }
  if (chat.creator === household.id) throw forbidden('The family that started a chat cannot leave it.');
  removeMemberships(world, chat, [household.id]);
  writeAction(world, chat, actor, GroupChatActionType.MEMBER_EXITED);
  return [
    chatEvent('group-chat-updated', chat),
    chatEvent('group-chat-deleted', chat, [household.id]),
    ...alignCareChats(world, chat),
  ];
};

const changeMembership = (world: World, membership: Membership, changes: Partial<Membership>) => {
  Object.assign(membership, changes, { _nsVersion: world.versions.next() });
};

/** For the family alone, whose other phones are told. */
const membershipChanged = (chat: Chat, household: Household) => ({
  chat,
  pushes: [{ ...chatEvent('group-chat-updated', chat, [household.id]), exceptSender: true }],
});

export const archiveChat = (world: World, household: Household, id: number, archived: boolean) => {
  const chat = chatFor(world, household, id);
  const staysListed = [DefaultChatSubtype.COMMUNITY, DefaultChatSubtype.NEWSLETTER_FYI];
  if (archived && chat.defaultChatSubtype && staysListed.includes(chat.defaultChatSubtype)) {
    throw invalid('This chat cannot be archived.');
  }
  changeMembership(world, membershipIn(chat, household), { archived });
  return membershipChanged(chat, household);
};

const muteTimes: Record<GroupChatMuteType, number | undefined> = {
  [GroupChatMuteType.NONE]: undefined,
  [GroupChatMuteType.EIGHT_HOURS]: 8 * hour,
  [GroupChatMuteType.ONE_WEEK]: 7 * day,
  [GroupChatMuteType.ALWAYS]: undefined,
};

export const muteChat = (world: World, household: Household, id: number, muting: GroupChatMuteType) => {
  const chat = chatFor(world, household, id);
  const time = muteTimes[muting];
  const mutedUntil = time && world.clock.now() + time;
  changeMembership(world, membershipIn(chat, household), { muting, mutedUntil });
  return membershipChanged(chat, household);
};

/** The app has no timer for this. */
export const endMutes = (world: World) => {
  const now = world.clock.now();
  for (const { memberships } of world.chats.values()) {
    for (const membership of memberships) {
      if (membership.mutedUntil && membership.mutedUntil <= now) {
        changeMembership(world, membership, { muting: GroupChatMuteType.NONE, mutedUntil: undefined });
      }
    }
  }
};

export const markRead = (world: World, household: Household, id: number): Chat => {
  const chat = chatFor(world, household, id);
  changeMembership(world, membershipIn(chat, household), { lastReadTs: world.clock.stamp() });
  // The others see it as a read receipt.
  chat._nsVersion = world.versions.next();
  return chat;
};

// Communities and their chats

/** Who belongs in a community's chat; its review channel is for leaders and Quillet's buddies. */
const belongsIn = (household: Household, communities: Set<number>, chat: Chat) =>
  chat.directory != null &&
  communities.has(chat.directory) &&
  (chat.defaultChatSubtype !== DefaultChatSubtype.NEWSLETTER_FYI ||
    [EDirectoryRole.PARENT_LEADER, EDirectoryRole.AI_BUDDY].some(role =>
      holdsRole(household, role, chat.directory!),
    ));

const hasOptedOut = (household: Household, { actions }: Chat) =>
  actions.some(
    ({ type, actionUser }) => type === GroupChatActionType.MEMBER_EXITED && actionUser === household.id,
  );

/** The FYI names its chat to members only, and phones ignore a record whose version has not risen. */
export const enterFyiChat = (world: World, household: Household, chat: Chat, joinedTs?: string): Push[] => {
  const fyi = world.fyis.get(chat.parentTool ?? 0);
  if (!fyi || isIn(chat, household.id)) return [];
  addMembership(world, chat, household.id, joinedTs);
  world.fyis.set(fyi.id, { ...fyi, _nsVersion: world.versions.next() });

  return [chatEvent('group-chat-created', chat, [household.id])];
};

export const enterCommunityChats = (world: World, household: Household, joinedTs?: string): Push[] => {
  const communities = belongsTo(world, household);
  const entered = [...world.chats.values()].filter(
    chat =>
      chat.type === ChatType.DEFAULT &&
      belongsIn(household, communities, chat) &&
      !hasOptedOut(household, chat) &&
      !isIn(chat, household.id),
  );

  const fyiChats = [...world.fyis.values()].flatMap(({ directory, toolChat }) =>
    toolChat && communities.has(directory) ? (world.chats.get(toolChat) ?? []) : [],
  );

  return [
    ...entered.flatMap(chat => {
      addMembership(world, chat, household.id, joinedTs);
      return [
        chatEvent('group-chat-created', chat, [household.id]),
        ...alignCareChats(world, chat, joinedTs),
      ];
    }),
    ...fyiChats.flatMap(chat => enterFyiChat(world, household, chat, joinedTs)),
  ];
};

/** Those in which no role keeps the family any more. */
export const leaveReviewChannels = (world: World, household: Household): Push[] => {
  const communities = belongsTo(world, household);

  return chatsOf(world, household).flatMap(chat => {
    const isReviewChannel = chat.defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI;
    if (!isReviewChannel || belongsIn(household, communities, chat)) return [];
    removeMemberships(world, chat, [household.id]);
    return [chatEvent('group-chat-updated', chat), chatEvent('group-chat-deleted', chat, [household.id])];
  });
};

/** Those of the communities that the family no longer belongs to, and of their FYIs. */
export const leaveCommunityChats = (world: World, household: Household): Push[] => {
  const communities = belongsTo(world, household);

  return chatsOf(world, household).flatMap(chat => {
    const directory = chat.directory ?? world.fyis.get(chat.parentTool ?? 0)?.directory;
    if (!directory || communities.has(directory)) return [];
    removeMemberships(world, chat, [household.id]);
    return [
      chatEvent('group-chat-updated', chat),
      chatEvent('group-chat-deleted', chat, [household.id]),
      ...alignCareChats(world, chat),
    ];
  });
};

export const leaveAllChats = (world: World, household: Household): Push[] =>
  chatsOf(world, household).map(chat => {
    removeMemberships(world, chat, [household.id]);
    return chatEvent('group-chat-updated', chat);
  });
