import { allActiveChats, EPostType } from '../../constants';
import { ChatType, DefaultChatSubtype, type GroupChat, type GroupChatPost } from '../../types';
import { makeAvailability, makeDirectory, makeGroupChat, makePost, makeUser } from '../testing/factories';
import { denormalizeAvailability } from './availabilities';
import { getChatRowDateText, getChatRowMessage, getGroupChatPreview, isChatUnread } from './chatList';
import { denormalizeGroupChat, getParentTools, normalizeGroupChat } from './groupChats';

const school = makeDirectory({ id: 100, name: 'Maplewood', isMacroDir: true });
const grade = makeDirectory({ id: 110, name: 'Grade 1', parentDir: 100, isMacroDir: true });
const sunflowers = makeDirectory({ id: 111, name: 'Sunflowers', parentDir: 110 });
const otherClass = makeDirectory({ id: 112, name: 'Tulips', parentDir: 110, notPartOf: true });
const directoryMap = { 100: school, 110: grade, 111: sunflowers, 112: otherClass };
const directories = [school, grade, sunflowers];

const park = denormalizeAvailability(makeAvailability({ id: 5, description: 'Park morning' }), {}, {});
const maps = {
  userMap: {
    1: makeUser({ id: 1, familyName: 'Rivera', directories }),
    2: makeUser({ id: 2, familyName: 'Okafor', directories }),
  },
  a10yMap: { 5: park },
  careAskMap: {},
  careOfferMap: {},
  careSwapMap: {},
  fyiMap: {},
};
const makeChat = (fields: Partial<GroupChat>) => {
  const memberships = [{ user: 1 }, { user: 2 }, { user: 99 }];
  const chat = makeGroupChat({ creator: 2, memberships, ...fields });

  return denormalizeGroupChat(chat, directoryMap, maps.userMap, getParentTools(chat, maps), maps.a10yMap);
};

it('keeps a chat with the own membership, which carries the version of its answer', () => {
  const groupChat = makeGroupChat({ _nsVersion: 9 });

  expect(normalizeGroupChat({ data: { user: 1, _nsVersion: 9, groupChat }, _nsVersion: 12 })).toEqual({
    ...groupChat,
    membership: { user: 1, _nsVersion: 12 },
  });
});

it.each<[string, Partial<GroupChat>, string, string[]]>([
  [
    'a community chat',
    { directory: 111, topic: '', defaultChatSubtype: DefaultChatSubtype.COMMUNITY },
    'Community Chat',
    ['Sunflowers', 'Grade 1', 'Maplewood'],
  ],
  [
    'one with a topic',
    { directory: 111, topic: 'Hi', defaultChatSubtype: DefaultChatSubtype.COMMUNITY },
    'Hi',
    ['Sunflowers', 'Grade 1', 'Maplewood'],
  ],
  ['a grade, with the joined classes first', { directory: 110, topic: '' }, '', ['Sunflowers', 'Grade 1']],
  ['a direct message', { type: ChatType.GCDM, topic: null }, '', ['Sunflowers', 'Grade 1', 'Maplewood']],
  ['an FYI that is gone', { type: ChatType.FYI, parentTool: 8, topic: '' }, '', []],
  ['a community nobody knows', { directory: 7, topic: 'Hi' }, 'Hi', []],
  [
    'a chat by a family nobody knows',
    { creator: 99, topic: 'Hi' },
    'Hi',
    ['Sunflowers', 'Grade 1', 'Maplewood'],
  ],
])('gives a topic and communities to %s', (_, fields, topic, names) => {
  const chat = makeChat(fields);

  expect(chat.topic).toBe(topic);
  expect(chat.inferredDirectories.map(({ name }) => name)).toEqual(names);
});

describe('a chat is unread', () => {
  const post = (minute: number, fields: Partial<GroupChatPost> = {}) =>
    makePost({ createdTs: `2026-03-02T09:${minute}:00.000000Z`, fromUser: 2, ...fields });
  const readAt = '2026-03-02T09:20:00.000000Z';

  it.each<[boolean, string, GroupChatPost[], string | undefined]>([
    [true, 'after a post by another family', [post(30)], readAt],
    [true, 'when it was never read', [post(10)], undefined],
    [true, 'also when the own answer is newer', [post(40, { fromUser: 1 }), post(30)], readAt],
    [true, 'wherever the new post stands in the list', [post(10), post(30)], readAt],
    [true, 'after a change of its FYI', [post(30, { type: EPostType.FYI_ACTION })], readAt],
    [true, 'after a post by a family nobody knows', [post(30, { fromUser: 99 })], readAt],
    [true, 'after an invitation', [post(30, { type: EPostType.EVENT, relatedTool: 5 })], readAt],
    [false, 'after an own post', [post(30, { fromUser: 1 })], readAt],
    [
      false,
      'after changes of the chat or get-together',
      [post(30, { type: EPostType.GC_ACTION }), post(31, { type: EPostType.EVENT_ACTION })],
      readAt,
    ],
    [false, 'after one to others', [post(30, { type: EPostType.EVENT, relatedTool: 6 })], readAt],
    [false, 'without posts', [], undefined],
  ])('%s: %s', (isUnread, _, posts, lastReadTs) => {
    expect(isChatUnread(makeChat({ posts, membership: { user: 1, lastReadTs } }), 1)).toBe(isUnread);
  });
});

it.each<[string, Partial<GroupChat>, object]>([
  [
    'members',
    { topic: 'Picnic', directory: 111 },
    { title: 'Picnic', directoryName: 'Sunflowers', avatars: [{ initials: 'R' }, { initials: 'O' }] },
  ],
  [
    'the review channel',
    { defaultChatSubtype: DefaultChatSubtype.NEWSLETTER_FYI },
    { avatars: [{ icon: 'Review' }] },
  ],
  ['a get-together', { type: ChatType.EVENT, parentTool: 5 }, { title: 'Park morning', isExpired: false }],
  ['one that is gone', { type: ChatType.EVENT, parentTool: 6 }, { title: undefined, isExpired: true }],
  [
    'a care ask',
    { type: ChatType.CARE_ASK },
    { title: 'Care Ask', directoryName: 'Sunflowers', isExpired: true },
  ],
])('the row of %s', (_, fields, expected) => {
  expect(getGroupChatPreview(makeChat(fields), 2, allActiveChats)).toMatchObject({
    isInstigator: true,
    ...expected,
  });
});

it.each([
  [new Date(2024, 2, 8, 7, 5), '7:05 AM'],
  [new Date(2024, 2, 7, 23, 59), 'Yesterday'],
  [new Date(2024, 2, 3, 12), 'Sun'],
  [new Date(2024, 1, 29, 12), '02/29/24'],
])('dates a row of %s', (time, text) => {
  jest.useFakeTimers().setSystemTime(new Date(2024, 2, 8, 9));

  expect(getChatRowDateText(time.toISOString(), Date.now())).toBe(text);
  jest.useRealTimers();
});

it.each([
  [{ label: 'See you' }, 'See you'],
  [{ isEveryoneChat: true }, 'This is a thread with everyone in Maplewood'],
  [{ isCreatedByMe: true }, 'You created this chat'],
  [{ type: ChatType.CARE_ASK, creatorMemberName: 'Chidi' }, 'Chidi created this care ask'],
  [{}, ''],
])('previews %j', (fields, text) => {
  const row = {
    type: ChatType.DEFAULT,
    isEveryoneChat: false,
    isCreatedByMe: false,
    directoryName: 'Maplewood',
  };

  expect(getChatRowMessage({ ...row, ...fields })).toBe(text);
});
