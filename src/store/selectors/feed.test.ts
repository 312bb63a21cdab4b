import { ChatType, type CommunityFyi } from '../../types';
import { makeAvailability, makeCommunityFyi, makeGroupChat, makePost } from '../testing/factories';
import { makeStore } from '../testing/store';
import { feed } from './feed';

beforeEach(() => jest.useFakeTimers({ now: new Date(2026, 2, 9, 12) }));
afterEach(() => jest.useRealTimers());

it('splits the feed at the start of yesterday, sorts it, and shows copies once and drafts never', () => {
  const fyi = (id: number, fields: Partial<CommunityFyi>) => makeCommunityFyi({ id, ...fields });
  const state = makeStore({
    availabilities: [makeAvailability({ id: 1, slotDate: '2026-03-08' }), makeAvailability({ id: 2 })],
    communityFyis: [
      fyi(3, { startDate: '2026-03-07' }),
      fyi(4, { startDate: '2026-03-08' }),
      fyi(5, { dedupeKey: 'fair', createdTs: '2026-03-02' }),
      fyi(6, { dedupeKey: 'fair', createdTs: '2026-03-02' }),
      fyi(7, { createdTs: '2026-03-01' }),
      fyi(8, { isDraft: true }),
      fyi(9, { endDate: '2026-03-10', createdTs: '2026-02-28' }),
    ],
  }).getState();
  const idsOf = (isPast: boolean) => feed.items(state, undefined, isPast).map(({ id }) => id);

  expect(idsOf(false)).toEqual([4, 1, 7, 5, 9]);
  expect(idsOf(true)).toEqual([3, 2]);
});

it('sums up the chats of copies, and leaves an FYI without a key to itself', () => {
  const chat = (id: number, createdTs: string) =>
    makeGroupChat({ id, type: ChatType.FYI, postCount: 1, posts: [makePost({ createdTs })] });
  const copy = { dedupeKey: 'fair', dedupeScope: 99 };
  const state = makeStore({
    groupChats: [chat(11, '2026-03-03'), chat(12, '2026-03-02'), chat(14, '2026-03-04')],
    communityFyis: [
      makeCommunityFyi({ id: 1, toolChat: 11, ...copy }),
      makeCommunityFyi({ id: 2, toolChat: 12, ...copy }),
      makeCommunityFyi({ id: 3, ...copy }),
      makeCommunityFyi({ id: 4, toolChat: 14 }),
      makeCommunityFyi({ id: 5 }),
    ],
  }).getState();

  expect(feed.fyiIdsWithChat(state)).toEqual([1, 2, 3, 4]);
  expect(feed.chatActivity(state, 'fair', 3)).toMatchObject({
    activeChatsCount: 2,
    lastActiveChat: { id: 11 },
  });
  expect(feed.chatActivity(state, undefined, 4)).toMatchObject({
    activeChatsCount: 1,
    lastMessage: { chatId: 14 },
  });
  expect(feed.chatActivity(state, undefined, 5)).toEqual({ activeChatsCount: 0 });
});
