import { EPostType } from '../../constants';
import { ChatItemType, DefaultChatSubtype, type GroupChatPost, type PendingMessage } from '../../types';
import { TextUtil } from '../../utils';
import { makeCareAsk, makeFamilyMember, makePost, makeUser } from '../testing/factories';
import { denormalizeCareAsk } from './careTools';
import type { ChatItem } from './chatItems';
import { mergePosts } from './posts';
import { createTimeline, getGroupChatMessages, type TimelineSource } from './timeline';

const self = makeUser({ id: 1, familyName: 'Rivera' });
const okafor = makeUser({
  id: 2,
  familyName: 'Okafor',
  familyMembers: [makeFamilyMember({ id: 20, name: 'Chidi' })],
});
const maps = {
  userMap: { 1: self, 2: okafor },
  a10yMap: {},
  careAskMap: {},
  careOfferMap: {},
  careSwapMap: {},
  fyiMap: {},
};

const at = (seconds: number) => new Date(Date.parse('2026-03-02T09:00:00Z') + seconds * 1000).toISOString();
const photo = (id: number, seconds: number, fromUser = 1) =>
  makePost({ id, type: EPostType.PHOTO, fromUser, createdTs: at(seconds), photoUrl: `${id}.jpg` });
const text = (id: number, seconds: number, fields: Partial<GroupChatPost> = {}) =>
  makePost({ id, createdTs: at(seconds), ...fields });

const makeSource = (posts: GroupChatPost[], source: Partial<TimelineSource> = {}): TimelineSource => ({
  chatId: 7,
  posts: mergePosts([], posts),
  pendingMessages: [],
  translations: {},
  selfUser: self,
  maps,
  ...source,
});
const everything = { includeActions: true, includeEvents: true, groupPhotos: true };
const keysOf = (items: ChatItem[]) => items.map(({ key }) => key);

const pendingPhoto: PendingMessage = {
  id: 99,
  groupChatId: 7,
  type: EPostType.PHOTO,
  createdTs: at(86_400 + 25),
};

describe('runs of photos', () => {
  it.each<[string, GroupChatPost[], string[]]>([
    [
      'join within 30 seconds of the first',
      [photo(1, 0), photo(2, 20), photo(3, 35)],
      ['multi-photo-1,2', 'post-3'],
    ],
    ['join at 30.9 seconds', [photo(1, 0), photo(2, 30.9)], ['multi-photo-1,2']],
    [
      'end at a text',
      [photo(1, 0), text(2, 1), photo(3, 2), photo(4, 32)],
      ['post-1', 'post-2', 'multi-photo-3,4'],
    ],
    [
      'end at a video',
      [photo(1, 0), text(2, 1, { type: EPostType.VIDEO }), photo(3, 2)],
      ['post-1', 'post-2', 'post-3'],
    ],
    ['are of one family', [photo(1, 0), photo(2, 1, 2)], ['post-1', 'post-2']],
    ['are not made of families nobody knows', [photo(1, 0, 8), photo(2, 1, 9)], ['post-1', 'post-2']],
  ])('%s', (_, posts, keys) => {
    expect(keysOf(getGroupChatMessages(makeSource(posts), everything))).toEqual(keys);
  });

  it('show singly while one of their photos is on its way', () => {
    const source = makeSource([photo(1, 0), photo(2, 20)], { pendingMessages: [pendingPhoto] });

    expect(keysOf(getGroupChatMessages(source, everything))).toEqual([
      'post-1',
      'post-2',
      'pendingMessage-99',
    ]);
  });
});

describe('tools', () => {
  const expiryTs = at(3600);
  const ask = makeCareAsk({ id: 5, creator: 2 });
  const post = (fields: Partial<GroupChatPost>) =>
    makePost({
      id: 1,
      type: EPostType.CARE_ASK,
      fromUser: 2,
      relatedTool: 5,
      toolMetadata: { expiryTs },
      ...fields,
    });
  const itemOf = (fields: Partial<GroupChatPost>, source?: Partial<TimelineSource>) =>
    getGroupChatMessages(makeSource([post(fields)], source), everything)[0];

  beforeEach(() => {
    jest.useFakeTimers();
  });
  afterEach(() => jest.useRealTimers());

  it.each([
    [
      'is there',
      0,
      { careAskMap: { 5: denormalizeCareAsk(ask, maps.userMap) } },
      { type: ChatItemType.CARE_ASK },
    ],
    ['is missing before its expiry', 0, {}, { type: ChatItemType.ACTION, text: 'Care ask expired' }],
    ['is missing after it', 7200, {}, { type: ChatItemType.CARE_ASK, extraData: { isExpired: true } }],
  ])('a care ask that %s', (_, now, changed, expected) => {
    jest.setSystemTime(new Date(at(now)));

    expect(itemOf({}, { maps: { ...maps, ...changed } })).toMatchObject(expected);
  });

  it('of which a family is not invited draws nothing until it is over', () => {
    const event = { type: EPostType.EVENT };
    jest.setSystemTime(new Date(at(0)));
    expect(itemOf(event)).toBeUndefined();
    jest.setSystemTime(new Date(at(7200)));
    expect(itemOf(event)).toMatchObject({ type: ChatItemType.EVENT, extraData: { isExpired: true } });
  });

  it('runs out in a timeline that was built before', () => {
    const timeline = createTimeline();
    const source = makeSource([post({}), text(2, 5)]);
    jest.setSystemTime(new Date(at(0)));
    expect(timeline(source, everything)[0]?.type).toBe(ChatItemType.ACTION);
    jest.setSystemTime(new Date(at(7200)));

    expect(timeline(source, everything)[0]?.type).toBe(ChatItemType.CARE_ASK);
  });

  it.each([
    [EPostType.EVENT, 2, 'Okafor deleted their event'],
    [EPostType.CARE_SWAP, 2, 'Okafor deleted their care swap'],
    [EPostType.EVENT, 8, 'deleted their event'],
    [EPostType.FYI, 2, 'The fyi was deleted'],
  ])('a deleted one of type %s, sent by %s, reads "%s"', (type, fromUser, line) => {
    expect(itemOf({ type, fromUser, relatedTool: null })?.text).toBe(line);
  });

  it('leaves nothing of a deleted FYI in the review channel', () => {
    const defaultChatSubtype = DefaultChatSubtype.NEWSLETTER_FYI;

    expect(itemOf({ type: EPostType.FYI, relatedTool: null }, { defaultChatSubtype })).toBeUndefined();
  });
});

describe('lines of the history', () => {
  const joined = (id: number, seconds: number) => {
    const gcAction = { type: 'MEMBER_ADDED', actionUser: 1, relatedUsers: [2, 8] };
    return text(id, seconds, { type: EPostType.GC_ACTION, gcAction });
  };
  const fyiAction = (type: string, actionUser: number, actionFamilyMember?: number) =>
    text(1, 0, { type: EPostType.FYI_ACTION, fyiAction: { type, actionUser, actionFamilyMember } });

  it('know whether somebody wrote before them, and name only known families', () => {
    const items = getGroupChatMessages(makeSource([joined(1, 0), text(2, 1), joined(3, 2)]), everything);

    expect(items).toMatchObject([
      { key: 'gc-action-1', extraData: { isBeforeEarliestPost: true, relatedUsers: [okafor] } },
      { key: 'post-2' },
      { key: 'gc-action-3', extraData: { isBeforeEarliestPost: false } },
    ]);
    expect(keysOf(getGroupChatMessages(makeSource([joined(1, 0), text(2, 1)])))).toEqual(['post-2']);
  });

  it.each([
    [fyiAction('UPDATED_TIMING', 1), 'You updated the timing'],
    [fyiAction('UPDATED_TIMING', 2, 20), `${TextUtil.escapeMarkup('Chidi (Okafor)')} updated the timing`],
    [fyiAction('CREATED', 2), 'Okafor created this fyi'],
    [fyiAction('CREATED', 8), undefined],
    [fyiAction('SOMETHING_NEW', 2), undefined],
    [text(1, 0, { type: EPostType.EVENT_ACTION, eventAction: { type: 'CREATED', a10y: 5 } }), undefined],
  ])('%#: read %s', (post, line) => {
    expect(getGroupChatMessages(makeSource([post]), everything)[0]?.text).toBe(line);
  });
});

it('puts texts on their way last and refuses a kind that cannot be sent', () => {
  const pending = { id: 98, groupChatId: 7, type: EPostType.MESSAGE, text: 'Soon', createdTs: at(0) };
  const source = makeSource([text(1, 50)], { pendingMessages: [pending] });

  expect(keysOf(getGroupChatMessages(source))).toEqual(['post-1', 'pendingMessage-98']);
  expect(() =>
    getGroupChatMessages({ ...source, pendingMessages: [{ ...pending, type: EPostType.FYI }] }),
  ).toThrow('Not supported pending post type F');
});

describe('a timeline that is built again', () => {
  const email = { type: EPostType.EMAIL, emailData: { subject: 'Trip' } };
  const posts = [text(1, 0), photo(2, 5), photo(3, 10), text(4, 60, { fromUser: 2 }), text(5, 70, email)];
  const copy = (list: GroupChatPost[]) => structuredClone(list);

  it.each<[string, Partial<TimelineSource>, string[]]>([
    ['an answer brings the posts anew', { posts: copy(posts) }, []],
    ['another post arrives', { posts: [...copy(posts), text(6, 80)] }, ['post-6']],
    ['an older page is loaded', { posts: [text(9, -50), ...posts] }, ['post-9']],
    [
      'a post is edited',
      { posts: posts.with(3, { ...posts[3]!, text: 'Edited', updatedTs: at(99) }) },
      ['post-4'],
    ],
    [
      'a post is translated',
      { translations: { 1: { text: 'Hola', translatedTo: 'es', original: 'Hello' } } },
      ['post-1'],
    ],
    [
      'a sender changes their photo',
      { maps: { ...maps, userMap: { 1: self, 2: { ...okafor, profilePhotoUrl: 'new.jpg' } } } },
      ['post-4'],
    ],
    ['a record that no post names changes', { maps: { ...maps, fyiMap: {} } }, []],
    ['a post goes', { posts: posts.slice(0, 4) }, []],
    [
      'a text is on its way',
      { pendingMessages: [{ ...pendingPhoto, type: EPostType.MESSAGE }] },
      ['pendingMessage-99'],
    ],
    ['a photo on its way is uploaded', { pendingMessages: [{ ...pendingPhoto, fileName: 'a.jpg' }] }, []],
  ])('has only the new entries made anew when %s', (_, change, changed) => {
    const timeline = createTimeline();
    const source = makeSource(posts, { pendingMessages: [pendingPhoto] });
    const before = timeline(source, everything);
    const after = timeline({ ...source, ...change }, everything);

    expect(keysOf(after.filter(item => !before.includes(item)))).toEqual(changed);
    expect(after).toEqual(getGroupChatMessages({ ...source, ...change }, everything));
  });
});

describe('a timeline that is kept through a random history', () => {
  const { EVENT, CARE_ASK, GC_ACTION, FYI_ACTION, PHOTO } = EPostType;
  const kinds: Partial<GroupChatPost>[] = [
    {},
    { type: PHOTO },
    { type: PHOTO },
    { type: EVENT, relatedTool: null },
    { type: EVENT, relatedTool: 6, toolMetadata: { expiryTs: at(0) } },
    { type: CARE_ASK, relatedTool: 5 },
    { type: GC_ACTION, gcAction: { type: 'CREATED', actionUser: 1 } },
    { type: FYI_ACTION, fyiAction: { type: 'SOMETHING_NEW' } },
  ];
  const careAskMap = { 5: denormalizeCareAsk(makeCareAsk({ id: 5, creator: 2 }), maps.userMap) };
  const otherMaps = [maps, { ...maps, careAskMap }, { ...maps, userMap: { 1: self } }];
  const optionSets = Array.from({ length: 16 }, (_, bits) => ({
    includeActions: !!(bits & 1),
    includeEvents: !!(bits & 2),
    keepNullActions: !!(bits & 4),
    groupPhotos: !!(bits & 8),
  }));

  it.each([1, 2, 3, 4, 5, 6, 7, 8])(
    'is the same as a fresh one, with every set of options (seed %i)',
    seed => {
      let state = seed;
      const below = (limit: number) => (state = (state * 48_271) % 2_147_483_647) % limit;
      const pick = <Entry>(entries: readonly Entry[]) => entries[below(entries.length)]!;
      const anyPost = (id: number, createdTs: string) =>
        makePost({ id, createdTs, fromUser: 1 + below(2), ...pick(kinds) });
      const timeline = createTimeline();
      let source = makeSource([anyPost(1, at(0))]);

      for (let step = 2; step < 40; step += 1) {
        const { posts } = source;
        const some = pick(posts);
        const arriving = (post: GroupChatPost) => ({ posts: mergePosts(posts, [post]) });
        const changes: Partial<TimelineSource>[] = [
          ...Array<Partial<TimelineSource>>(4).fill(arriving(anyPost(step, at(step * 8)))),
          arriving(anyPost(step, at(below(step * 8) - 20))),
          arriving(anyPost(some.id, some.createdTs)),
          { posts: posts.length > 1 ? posts.filter(post => post !== some) : posts },
          { maps: pick(otherMaps) },
          { pendingMessages: below(2) ? [pendingPhoto] : [] },
          { translations: { [some.id]: { text: 'Hola', translatedTo: 'es', original: 'Hello' } } },
        ];
        source = { ...source, ...pick(changes) };

        // A view that nobody looks at falls behind by several changes.
        for (const options of optionSets.filter(() => below(3) > 0)) {
          expect(timeline(source, options)).toEqual(getGroupChatMessages(source, options));
        }
      }
    },
  );
});

describe('merging posts', () => {
  const held = [text(1, 0), text(2, 10), text(3, 20)];
  const edited = text(2, 10, { text: 'Edited', updatedTs: at(99) });

  it.each<[string, GroupChatPost[], GroupChatPost[], GroupChatPost[]]>([
    ['puts a new post last', held, [text(4, 30)], [...held, text(4, 30)]],
    ['puts an older page first', held, [text(8, -5), text(9, -9)], [text(9, -9), text(8, -5), ...held]],
    ['puts a late one in its place', held, [text(4, 15)], [held[0]!, held[1]!, text(4, 15), held[2]!]],
    ['takes an edited copy', held, [edited], held.with(1, edited)],
    ['keeps an edited copy when an older one comes late', held.with(1, edited), held, held.with(1, edited)],
    ['keeps one copy of each within an answer', [], [held[1]!, edited, held[1]!], [edited]],
  ])('%s', (_, stored, arrived, merged) => {
    expect(mergePosts(stored, arrived)).toEqual(merged);
  });
});
