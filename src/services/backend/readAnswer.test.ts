import { crashReporter } from '../../platform/crashReporter';
import { ApiPaths } from './ApiPaths';
import { readAnswer } from './readAnswer';

jest.mock('../../platform/crashReporter', () => ({ crashReporter: { captureMessage: jest.fn() } }));

const read = (answer: unknown, url = '/any') => readAnswer(JSON.stringify(answer), url);
const chat = { id: 7, posts: [], memberships: [] };
const family = { id: 2, directories: [], familyMembers: [] };

beforeEach(() => jest.mocked(crashReporter.captureMessage).mockClear());

it.each<[string, unknown, unknown, string?]>([
  ['a null entry in a list', { data: [null, { id: 1, tags: [3, null] }] }, { data: [{ id: 1, tags: [3] }] }],
  [
    'a chat without posts or memberships',
    { data: { group_chat: { id: 7, posts: null } } },
    { data: { groupChat: chat } },
  ],
  [
    'a membership without its chat',
    { group_chat_memberships: [{ user: 1 }, { group_chat: {} }, { group_chat: chat }] },
    { groupChatMemberships: [{ groupChat: chat }] },
  ],
  [
    'the same in the list of chats',
    { data: [{ id: 1, group_chat: null }, { group_chat: chat }] },
    { data: [{ groupChat: chat }] },
    `${ApiPaths.GROUP_CHATS}?apply_tool_cutoff=true`,
  ],
  [
    'a friendship without its family, and a friend without communities',
    { friends: [{ is_favorite: true }, { user: { id: 2 } }] },
    { friends: [{ user: family }] },
  ],
  [
    'a community without an id or below itself',
    { directories: [{ name: 'Otters' }, { id: 3, parent_dir: 3 }, { id: 4, parent_dir: 5 }] },
    { directories: [{ id: 4, parentDir: 5 }] },
  ],
  [
    'a community whose name is null',
    { directories: [{ id: 4, name: null }] },
    { directories: [{ id: 4, name: 'Community' }] },
  ],
  ['such a community as the whole answer', { id: 3, parent_dir: 3 }, null],
  [
    'a refresh without its lists',
    { care_asks: [{ id: 1 }] },
    {
      friends: [],
      minimalUsers: [],
      careAsks: [{ id: 1, slotOptions: [] }],
      careOffers: [],
      careSwaps: [],
      communityFyis: [],
    },
    ApiPaths.REFRESH,
  ],
  ['an odd household among numbers', { registered: [{}, { id: 2 }] }, { registered: [null, family] }],
])('mends %s, and reports it once', (...[, answer, expected, url]) => {
  expect(read(answer, url)).toEqual(expected);
  expect(crashReporter.captureMessage).toHaveBeenCalledTimes(1);
});

it.each([
  ['the nulls for numbers that belong to nobody', { registered: [null, family, null] }],
  ['records that name others by id', { data: [{ id: 1, user: 2, groupChat: 7, directories: [3] }] }],
  ['a text', 'photo.jpg'],
  ['null', null],
])('leaves %s alone', (_, answer) => {
  expect(read(answer)).toEqual(answer);
  expect(crashReporter.captureMessage).not.toHaveBeenCalled();
});
