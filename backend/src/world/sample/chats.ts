import { drawnPath } from '../../pictures/drawnPath';
import { sceneSize } from '../../pictures/scenes';
import {
  ChatType,
  DefaultChatSubtype,
  EPostType,
  GroupChatActionType,
  GroupChatMuteType,
  type GroupChatPost,
} from '../../records';
import { addChat, householdsIn, membershipIn, newAlbumAddress, writeAction, writePost } from '../chats';
import { day, hour, minute, timeText } from '../clock';
import { mediaAddress } from '../files';
import { householdOf } from '../profiles';
import { staff } from '../staff';
import type { Chat, Household, World } from '../world';
import { communityChat } from './communities';
import { actorOf, familyNamed, parent } from './families';
import { classTalk, schoolRunTalk, smallTalk } from './talk';
import { daysAgo, minutesAgo } from './times';

export const chatNamed = (world: World, name: string): Chat => {
  const found = [...world.chats.values()].find(({ topic }) => topic === name);
  if (!found) throw new Error(`The sample community has no chat "${name}".`);
  return found;
};

export const say = (
  world: World,
  chat: Chat,
  author: number,
  createdTs: string,
  post: Partial<GroupChatPost>,
) =>
  writePost(world, chat, {
    type: EPostType.MESSAGE,
    fromUser: author,
    fromFamilyMember: parent(householdOf(world, author)),
    createdTs,
    ...post,
  });

/**
 * Times between seven and six, evenly over the days up to yesterday, oldest first. Whatever the hour, the
 * last one is 6 to 35 hours ago: other chats end outside that span, so the list of chats keeps its order.
 */
const daytimes = (world: World, count: number, perDay: number): string[] => {
  const midnight = new Date(world.clock.now()).setHours(0, 0, 0, 0);
  return Array.from({ length: count }, (_, index) => {
    const left = count - 1 - index;
    const daysBack = Math.floor(left / perDay) + 1;
    const slot = perDay - 1 - (left % perDay);
    return timeText(
      midnight - daysBack * day + 7 * hour + (slot * 11 * hour) / perDay + (index % 23) * minute,
    );
  });
};

export type Comment = [family: string, hoursAgo: number, text: string];

export const addComments = (world: World, chat: Chat, comments: Comment[]) => {
  for (const [family, hours, text] of comments) {
    say(world, chat, familyNamed(world, family).id, minutesAgo(world, 60 * hours), { text });
  }
};

/** A long talk in which nobody answers themselves. */
const talkOn = (world: World, chat: Chat, lines: string[], count: number, perDay: number) => {
  const speakers = householdsIn(chat).filter(user => world.households.get(user)?.isActive);
  daytimes(world, count, perDay).forEach((createdTs, index) => {
    const author = speakers[(index + Math.floor(index / 3) + 1) % speakers.length]!;
    say(world, chat, author, createdTs, { text: lines[index % lines.length] });
  });
};

export const reactTo = (world: World, { posts }: Chat, back: number, text: string, families: string[]) => {
  const post = posts.at(-back)!;
  post.emojiReactions = families.map(name => ({
    id: world.nextId(),
    text,
    createdTs: post.createdTs,
    fromUser: familyNamed(world, name).id,
  }));
};

const readByAll = (world: World, except: Household[]) => {
  const now = world.clock.stamp();
  for (const { memberships } of world.chats.values()) {
    for (const membership of memberships) {
      if (!except.some(({ id }) => id === membership.user)) membership.lastReadTs = now;
    }
  }
};

const startGroup = (world: World, topic: string, names: string[], days: number) => {
  const members = names.map(name => familyNamed(world, name));
  const creator = members[0]!;
  const createdTs = daysAgo(world, days);
  const chat = addChat(
    world,
    { topic, creator: creator.id, creatorFamilyMember: parent(creator), createdTs },
    members.map(({ id }) => id),
  );
  writeAction(world, chat, actorOf(creator), GroupChatActionType.CREATED, undefined, createdTs);
  return chat;
};

const startDirectChat = (world: World, one: string, other: string, lines: [string, string][]) => {
  const [first, second] = [familyNamed(world, one), familyNamed(world, other)];
  const createdTs = daysAgo(world, 20);
  const chat = addChat(
    world,
    { type: ChatType.GCDM, topic: '', creator: first.id, creatorFamilyMember: parent(first), createdTs },
    [first.id, second.id],
  );
  writeAction(world, chat, actorOf(first), GroupChatActionType.CREATED, undefined, createdTs);
  lines.forEach(([author, text], index) =>
    say(world, chat, familyNamed(world, author).id, minutesAgo(world, 300 - index * 7), { text }),
  );
};

const addClassTalk = (world: World) => {
  const chat = communityChat(world, 'Sunflowers');
  talkOn(world, chat, classTalk, 170, 4);
  reactTo(world, chat, 4, '❤️', ['Osei', 'Mehta', 'Lindholm']);
  reactTo(world, chat, 9, '😂', ['Brennan']);

  const photo = (scene: string, minutes: number) =>
    say(world, chat, familyNamed(world, 'Osei').id, minutesAgo(world, minutes), {
      type: EPostType.PHOTO,
      photoUrl: mediaAddress(drawnPath.scene(scene)),
      photoWidth: sceneSize.width,
      photoHeight: sceneSize.height,
    });
  photo('garden', 200.3);
  photo('picnic', 200);
  say(world, chat, staff.communityTeam, minutesAgo(world, 180), {
    byAdmin: true,
    text: 'Hi Sunflowers! The botanical garden has a <b>free family morning</b> this Saturday, with a seed-planting table for the little ones.',
  });
  say(world, chat, familyNamed(world, 'Castillo').id, minutesAgo(world, 170), {
    text: 'Oh nice, we’ll go! Anyone else?',
  });
};

/** The oldest chat of all: families who have shared the way to school for years. */
const addSchoolRun = (world: World) => {
  const families = ['Osei', 'Marchetti', 'Nguyen-Walsh', 'Lindholm', 'Mehta', 'Okonkwo', 'Brennan'];
  talkOn(world, startGroup(world, 'School run', families, 720), schoolRunTalk, 10_000, 14);
};

const addSmallTalk = (world: World) => {
  for (const [name, lines] of Object.entries(smallTalk)) {
    talkOn(world, communityChat(world, name), lines, lines.length, 3);
  }
  const garden = startGroup(world, 'Garden crew', ['Marchetti', 'Osei', 'Okonkwo', 'Nguyen-Walsh'], 30);
  garden.shareableAlbumUrl = newAlbumAddress();
  say(world, garden, familyNamed(world, 'Okonkwo').id, minutesAgo(world, 95), {
    text: 'The beans are up! Who can water on Sunday?',
  });
  const carpool = startGroup(world, 'Swim carpool', ['Garrity', 'Nguyen-Walsh', 'Adeyemi', 'Zhao'], 40);
  say(world, carpool, familyNamed(world, 'Zhao').id, minutesAgo(world, 80), {
    text: 'I can drive there, who takes them home?',
  });

  startDirectChat(world, 'Osei', 'Marchetti', [
    ['Osei', 'Nia keeps talking about the rabbits 🐰'],
    ['Marchetti', 'She can come and feed them any time!'],
  ]);
  startDirectChat(world, 'Iyer', 'Nguyen-Walsh', [['Iyer', 'Did Quinn forget a jacket at our place?']]);
  startDirectChat(world, 'Fischer', 'Nguyen-Walsh', [['Fischer', 'Could you bring the glue guns tomorrow?']]);
  startDirectChat(world, 'Yildiz', 'Nguyen-Walsh', [['Yildiz', 'Theo did so well today. Tell him!']]);
};

/** Everybody of the class is in it, until they leave. */
const addSocialChat = (world: World) => {
  const sunflowers = communityChat(world, 'Sunflowers');
  addChat(
    world,
    {
      directory: sunflowers.directory,
      defaultChatSubtype: DefaultChatSubtype.OPT_OUT_COMMUNITY_CHAT,
      topic: 'Sunflowers social',
      isExplicitEveryoneChat: true,
      createdTs: daysAgo(world, 60),
    },
    householdsIn(sunflowers),
  );
};

export const addTalk = (world: World) => {
  addClassTalk(world);
  addSchoolRun(world);
  addSmallTalk(world);
  addSocialChat(world);
};

/** Samples are written by subject and dated back; paging and the list of chats go by their times. */
export const sortPosts = (world: World) => {
  for (const { posts, memberships } of world.chats.values()) {
    posts.sort((one, other) => Date.parse(one.createdTs) - Date.parse(other.createdTs));
    for (const membership of memberships) {
      membership.chatListSortKey = posts.at(-1)?.createdTs ?? membership.chatListSortKey;
    }
  }
};

/** One family has not looked for days; two of its chats are muted. */
export const markWhatIsRead = (world: World) => {
  const busy = familyNamed(world, 'Nguyen-Walsh');
  readByAll(world, [busy]);
  for (const name of ['Minnows', 'Starfish']) {
    membershipIn(communityChat(world, name), busy).muting = GroupChatMuteType.ALWAYS;
  }
};
