import {
  CareSwapSlotType,
  EAdditionalDirectoryIDs,
  EPostType,
  EReactionType,
  EWhenType,
} from '../../constants';
import {
  ChatItemType,
  ChatType,
  DefaultChatSubtype,
  GroupChatMuteType,
  type Availability,
  type GroupChat,
} from '../../types';
import { groupChatSlice, minimalUserSlice, tempAppStateSlice, userSlice } from '../slices';
import {
  makeAvailability,
  makeCareAsk,
  makeCareSwap,
  makeCommunityFyi,
  makeDirectory,
  makeGroupChat,
  makeMembership,
  makeMinimalUser,
  makePost,
  makeUser,
} from '../testing/factories';
import { makeStore } from '../testing/store';
import type { RootState } from '../types';
import { select } from './index';

const school = makeDirectory({ id: 100, name: 'Maplewood', isMacroDir: true });
const sunflowers = makeDirectory({ id: 111, name: 'Sunflowers', parentDir: 100 });
const tulips = makeDirectory({ id: 112, name: 'Tulips', parentDir: 100 });
const directories = [school, sunflowers, tulips];
const user = makeUser({ id: 1, directories });

const makeChat = ({ membership, ...fields }: Partial<GroupChat>) =>
  makeGroupChat({
    posts: [makePost({ fromUser: 2 })],
    membership: { user: 1, muting: GroupChatMuteType.NONE, ...membership },
    memberships: [{ user: 1 }, { user: 2 }],
    ...fields,
  });
const makeState = (slices: Partial<RootState>) =>
  makeStore({ user, minimalUser: { 2: makeMinimalUser({ id: 2 }) }, ...slices }).getState();
const idsOf = (list: readonly { id: number | string }[]) => list.map(({ id }) => id);

beforeEach(() => {
  jest.useFakeTimers().setSystemTime(new Date(2026, 2, 9, 0, 30));
});
afterEach(() => jest.useRealTimers());

it('hides the chats of the assistant while it is off, and kinds that it does not know', () => {
  const groupChats = [
    makeChat({ id: 1, defaultChatSubtype: DefaultChatSubtype.NEWSLETTER_FYI, directory: 111 }),
    makeChat({ id: 2, defaultChatSubtype: DefaultChatSubtype.NEWSLETTER_SUMMARY }),
    makeChat({ id: 3, type: 'ZZ' as ChatType }),
    makeChat({ id: 4 }),
  ];
  const [off, on] = [
    makeState({ groupChats }),
    makeState({ groupChats, userFlags: { enableNewsletterFyis: true } }),
  ];

  expect(idsOf(select.groupChats.allChats(off))).toEqual([4]);
  expect([select.groupChats.byId(off, 1), select.groupChats.reviewChannel(off, 111)]).toEqual([
    null,
    undefined,
  ]);
  expect(idsOf(select.groupChats.allChats(on))).toEqual([1, 4]);
  expect(select.groupChats.reviewChannel(on, 111)?.id).toBe(1);
});

it('lists chats by their place, and finds inactive and archived ones only when asked', () => {
  const at = (day: number, more = {}) => ({ user: 1, chatListSortKey: `2026-03-0${day}`, ...more });
  const state = makeState({
    groupChats: [
      makeChat({ id: 1, membership: at(1) }),
      makeChat({ id: 2, membership: at(3), type: ChatType.GCDM }),
      makeChat({ id: 3, membership: at(2, { archived: true }) }),
      makeChat({ id: 4, membership: at(4), isActive: false }),
    ],
  });

  expect(idsOf(select.groupChats.allChats(state))).toEqual([2, 1]);
  expect(idsOf(select.groupChats.allChats(state, true, true, true))).toEqual([4, 3, 1]);
  expect(idsOf(select.groupChats.archived(state))).toEqual([3]);
  expect(select.groupChats.byId(state, 4)?.id).toBe(4);
  expect(select.groupChats.dmByOtherUserId(state, 2)?.id).toBe(2);
});

describe('unread chats', () => {
  const {
    ALL_ACTIVE_CHATS,
    ALL_ARCHIVED_CHATS,
    COMMUNITY_WIDE_CHATS,
    GROUP_CHATS_AND_DMS,
    UNASSIGNED_DIRECTORY,
  } = EAdditionalDirectoryIDs;

  it.each<[string, GroupChat[], Record<number, number[]>, total: number, unmuted: number]>([
    [
      'are counted once, in the class and the school',
      [
        makeChat({ id: 1, directory: 111 }),
        makeChat({ id: 2, directory: 111, isExplicitEveryoneChat: true }),
      ],
      {
        100: [1, 2],
        111: [1, 2],
        [ALL_ACTIVE_CHATS]: [ALL_ACTIVE_CHATS],
        [COMMUNITY_WIDE_CHATS]: [COMMUNITY_WIDE_CHATS],
        [GROUP_CHATS_AND_DMS]: [GROUP_CHATS_AND_DMS],
      },
      2,
      2,
    ],
    [
      'of no community have a place of their own, and muted ones count only for the tab',
      [makeChat({ id: 1, membership: { user: 1, muting: GroupChatMuteType.ALWAYS } })],
      {
        [UNASSIGNED_DIRECTORY]: [1],
        [ALL_ACTIVE_CHATS]: [ALL_ACTIVE_CHATS],
        [GROUP_CHATS_AND_DMS]: [GROUP_CHATS_AND_DMS],
      },
      1,
      0,
    ],
    [
      'of another family’s get-togethers that are over only mark the archive',
      [makeChat({ id: 50, type: ChatType.EVENT, parentTool: 5 })],
      { [ALL_ARCHIVED_CHATS]: [ALL_ARCHIVED_CHATS] },
      0,
      0,
    ],
  ])('%s', (_, groupChats, unread, total, unmuted) => {
    const availabilities = [makeAvailability({ id: 5, slotDate: '2026-03-07', toolChat: 50, user: 2 })];
    const state = makeState({ groupChats, availabilities });

    expect(select.common.unreadChatsByDirectoryIdMap(state)).toEqual(unread);
    expect(select.common.totalUnreadChats(state)).toBe(total);
    expect(select.common.totalUnreadChats(state, false, true)).toBe(unmuted);
  });
});

it('archives the chats of tools at the second midnight after their end and their newest message', () => {
  const { EVENT, FYI, CARE_ASK, CARE_SWAP } = ChatType;
  const chat = (id: number, type: ChatType, lastPostOn = '2026-03-01', fields = {}) =>
    makeChat({
      id,
      type,
      parentTool: id,
      posts: [
        makePost({ fromUser: 1, createdTs: `${lastPostOn}T12:00:00.000000Z`, ...fields }),
        makePost({ fromUser: 2 }),
      ],
    });
  const slot = (slotDate: string, optionType: CareSwapSlotType) => ({
    slotDate,
    slotInDay: EWhenType.MORNING,
    optionType,
  });
  const { REQUEST, OFFER } = CareSwapSlotType;
  const past = '2026-03-07';
  const event = (id: number) => makeAvailability({ id, slotDate: past, toolChat: id, user: 2 });
  const state = makeState({
    groupChats: [
      chat(1, EVENT, past),
      chat(2, EVENT, '2026-03-08'),
      chat(3, EVENT, '2026-03-08', { type: EPostType.EVENT_ACTION }),
      chat(4, FYI, '2026-03-08'),
      chat(5, CARE_ASK),
      chat(6, CARE_SWAP),
      chat(7, CARE_SWAP),
    ],
    availabilities: [event(1), event(2), event(3)],
    communityFyis: [makeCommunityFyi({ id: 4, startDate: past, directory: 111, toolChat: 4 })],
    careAsks: [makeCareAsk({ id: 5, toolChat: 5, slotOptions: [slot(past, REQUEST)] })],
    careSwaps: [
      makeCareSwap({ id: 6, toolChat: 6, slotOptions: [slot(past, REQUEST), slot(past, OFFER)] }),
      makeCareSwap({ id: 7, toolChat: 7, slotOptions: [slot(past, REQUEST), slot('2026-03-08', OFFER)] }),
    ],
  });

  expect(idsOf(select.common.autoArchivedToolChats(state)).sort()).toEqual([1, 3, 5, 6]);
});

describe('the chat of a get-together that is over', () => {
  const answers = (...types: EReactionType[]) => ({
    reactions: types.map((type, id) => ({ id, type, fromUser: 1, ts: '2026-02-20' })),
  });
  const { FINGERS_CROSSED: JOINS, WAVE } = EReactionType;
  const hosted = { user: 1 };
  const joined = answers(JOINS);

  it.each<
    [string, Partial<Availability>, writtenOn: string, readOn: string | undefined, isArchived: boolean]
  >([
    ['waits for its host', hosted, '2026-02-23', undefined, false],
    ['waits for who said yes', joined, '2026-02-23', undefined, false],
    ['waits two weeks at most', joined, '2026-02-22', undefined, true],
    ['stays until the second midnight after it was read', joined, '2026-03-01', '2026-03-08', false],
    ['stays so long also when it was read on its last day', joined, '2026-02-22', '2026-03-08', false],
    ['is archived from then on', joined, '2026-03-01', '2026-03-07', true],
    ['does not come back when it is read in the archive', joined, '2026-02-21', '2026-03-08', true],
    ['does not wait for who has not answered', {}, '2026-03-01', undefined, true],
    ['does not wait for who could not come after all', answers(JOINS, WAVE), '2026-03-01', undefined, true],
  ])('%s', (_, event, writtenOn, readOn, isArchived) => {
    const chat = makeChat({
      id: 50,
      type: ChatType.EVENT,
      parentTool: 5,
      posts: [makePost({ fromUser: 2, createdTs: `${writtenOn}T12:00:00.000000Z` })],
      membership: { user: 1, lastReadTs: readOn && `${readOn}T15:00:00.000000Z` },
    });
    const availabilities = [
      makeAvailability({ id: 5, slotDate: '2026-02-21', toolChat: 50, user: 2, ...event }),
    ];
    const state = makeState({ groupChats: [chat], availabilities });

    expect(idsOf(select.common.autoArchivedToolChats(state))).toEqual(isArchived ? [50] : []);
  });
});

it('splits get-togethers and FYIs at midnight of the buffer day, whatever a bad record lacks', () => {
  const state = makeState({
    availabilities: [
      makeAvailability({
        id: 1,
        slotDate: '2026-03-07',
        slotStartTime: '18:00:00',
        visibilitySelections: [{ user: 2 }],
      }),
      makeAvailability({ id: 2, slotDate: '2026-03-08', slotStartTime: '18:00:00' }),
      makeAvailability({ id: 3, slotStartTime: null }),
    ],
    communityFyis: [
      makeCommunityFyi({ id: 1, startDate: '2026-03-07', directory: 111 }),
      makeCommunityFyi({ id: 2, startDate: '2026-03-08', directory: 112 }),
      makeCommunityFyi({ id: 3, startDate: '2026-03-08', endDate: '2026-03-10', directory: 100 }),
      makeCommunityFyi({ id: 4, startDate: '2026-03-08', directory: 111, isDraft: true }),
    ],
  });

  expect(idsOf(select.availabilities.upcoming(state, undefined, 1))).toEqual([2]);
  expect(idsOf(select.availabilities.pastEvents(state, undefined, 1))).toEqual([1, 3]);
  expect(idsOf(select.availabilities.upcoming(state))).toEqual([]);
  expect(idsOf(select.availabilities.recent(state, undefined, 2))).toEqual([2]);

  expect(idsOf(select.communityFyis.upcoming(state, false, 1))).toEqual([2, 3]);
  expect(idsOf(select.communityFyis.upcoming(state, true, 1))).toEqual([]);
  expect(idsOf(select.communityFyis.past(state, 1))).toEqual([1]);
  expect(idsOf(select.communityFyis.upcomingByDirectoryId(state, 100, false, 1))).toEqual([2]);
  expect(idsOf(select.communityFyis.upcomingByDirectoryId(state, 7, false, 1))).toEqual([]);
});

it('finds the get-togethers of a community, also when each call brings a new list of ids', () => {
  const state = makeState({
    minimalUser: { 2: makeMinimalUser({ id: 2, directories: [sunflowers] }) },
    availabilities: [makeAvailability({ id: 1, visibilitySelections: [{ user: 2 }] })],
  });

  expect(idsOf(select.availabilities.pastEvents(state, [111]))).toEqual([1]);
  expect(select.availabilities.pastEvents({ ...state }, [111])).toBe(
    select.availabilities.pastEvents(state, [111]),
  );
  expect(select.availabilities.pastEvents(state, [112])).toEqual([]);
});

describe('the chat of a get-together', () => {
  const answer = (id: number, fromUser: number, type: EReactionType, isAuto = false) => ({
    id,
    fromUser,
    type,
    isAuto,
    ts: '2026-03-02',
  });
  const { FINGERS_CROSSED: JOINS, WAVE } = EReactionType;

  it('tells the answers, but not a wave that was taken back', () => {
    const reactions = [
      answer(1, 2, WAVE),
      answer(2, 2, JOINS),
      answer(3, 1, JOINS, true),
      answer(4, 99, JOINS),
    ];
    const state = makeState({ availabilities: [makeAvailability({ id: 5, reactions })] });

    expect(select.message.reactions(state, 5)).toMatchObject([
      { key: 'reaction-2', extraData: { name: 'Okafor', info: 'are joining', reaction: 'fingers' } },
    ]);
  });

  it('leads to the chat that it was made in, and names the care tool that made it', () => {
    const state = makeState({
      availabilities: [makeAvailability({ id: 5, groupChat: 7 }), makeAvailability({ id: 6, groupChat: 7 })],
      careSwaps: [makeCareSwap({ id: 8, offerA10y: 5 })],
    });

    expect(select.message.references(state, 5)).toMatchObject([
      { key: 'reference-7', extraData: { parentId: 8 } },
    ]);
    expect(select.message.references(state, 6)[0]?.extraData.parentId).toBeUndefined();
  });
});

it('counts who has read since a time', () => {
  const read = (id: number, lastReadTs?: string) => makeMembership({ user: id, groupChat: 7, lastReadTs });
  const state = makeState({ groupChatMemberships: [read(1, '2026-03-05'), read(2, '2026-03-05'), read(3)] });

  expect(select.groupChatMemberships.readCountSinceTs(state, 7, '2026-03-04', 1)).toBe(1);
  expect(select.groupChatMemberships.membershipCountForGroupChatId(state, 7)).toBe(3);
});

it('takes what could not be sent for the last message only until somebody writes', () => {
  const failed = {
    id: 99,
    groupChatId: 7,
    type: EPostType.PHOTO,
    createdTs: '2026-03-03T09:00:00.000Z',
    failedToSend: true,
  };
  const lastAfter = (createdTs: string) =>
    select.message.lastMessageByGroupChatId(
      makeState({
        user,
        groupChats: [makeChat({ id: 7, posts: [makePost({ id: 1, createdTs })] })],
        pendingMessages: { groupChatPendingMessage: [failed] },
      }),
      7,
    )?.id;

  expect(lastAfter('2026-03-02T08:59:00.000000Z')).toBe(99);
  expect(lastAfter('2026-03-02T09:01:00.000000Z')).toBe(1);
});

it('lets a tool run out although nothing else changes', () => {
  const toolMetadata = { expiryTs: '2026-03-10T00:00:00.000000Z' };
  const posts = [makePost({ type: EPostType.CARE_ASK, relatedTool: 5, toolMetadata })];
  const state = makeState({ groupChats: [makeChat({ id: 7, posts })] });
  const typesNow = () => select.message.chatItemsById(state, 7).map(({ type }) => type);

  expect(typesNow()).toEqual([ChatItemType.ACTION]);
  jest.setSystemTime(new Date('2026-03-10T00:30:00Z'));
  expect(typesNow()).toEqual([ChatItemType.CARE_ASK]);
});

it('redraws nothing for list counters, another chat or a family that is mentioned again', () => {
  const store = makeStore({ user, minimalUser: { 2: makeMinimalUser({ id: 2 }) } });
  const { dispatch, getState } = store;
  const posts = [makePost({ id: 3, fromUser: 2 }), makePost({ id: 2, fromUser: 1, createdTs: '2026-03-01' })];
  dispatch(groupChatSlice.actions.addGroupChats([makeChat({ id: 7, posts }), makeChat({ id: 8 })]));
  const older = makePost({ id: 1, fromUser: 2, createdTs: '2026-02-01' });
  dispatch(tempAppStateSlice.actions.addValue({ chatView: { 'GC-7': { historicChatItems: [older] } } }));
  const read = () => [select.message.chatItemsById(getState(), 7), select.groupChats.byId(getState(), 7)];
  const before = read();

  dispatch(userSlice.actions.updateLocalUser({ gcNsVersion: 9 }));
  dispatch(groupChatSlice.actions.exitGroupChat({ groupChatId: 8 }));
  dispatch(minimalUserSlice.actions.setMinimalUsers([makeMinimalUser({ id: 2 })]));

  expect(idsOf(select.message.chatItemsById(getState(), 7))).toEqual([1, 2, 3]);
  expect(select.message.lastMessageBySelfUser(getState(), 7)?.id).toBe(2);
  read().forEach((value, index) => expect(value).toBe(before[index]));
});
