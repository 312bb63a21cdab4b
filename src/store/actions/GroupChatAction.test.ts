import { EPostType, EPostUpdateListQueryMode } from '../../constants';
import { standIns } from '../../platform/standIns';
import { BackendService } from '../../services';
import { ChatType, GroupChatMuteType, type GroupChatPost } from '../../types';
import { Toast } from '../../utils';
import { select } from '../selectors';
import {
  makeCommunityFyi,
  makeDirectory,
  makeGroupChat,
  makeMembershipWithChat,
  makeMinimalUser,
  makePost,
  makeUser,
} from '../testing/factories';
import { makeStore } from '../testing/store';
import type { AppThunk } from '../types';
import { AppStateAction } from './AppStateAction';
import { CommunityFyiAction } from './CommunityFyiAction';
import { GroupChatAction } from './GroupChatAction';
import { UserAction } from './UserAction';

const at = (minute: number) => `2026-03-02T09:${String(minute).padStart(2, '0')}:00.000000Z`;
const makeNthPost = (id: number, fields: Partial<GroupChatPost> = {}) =>
  makePost({ id, fromUser: 2, text: `Post ${id}`, createdTs: at(id), updatedTs: at(id), ...fields });
const edited = (id: number, fields: Partial<GroupChatPost> = {}) =>
  makeNthPost(id, { text: 'Edited', updatedTs: at(50), ...fields });
const love = { id: 5, text: '❤️', createdTs: at(30), fromUser: 1 };

/** Holds the posts 10 to 12, and the pages with 7 to 9 while the chat is open. */
const makeChats = ({ isOpen = true, recent = [12, 11, 10].map(id => makeNthPost(id)) } = {}) => {
  const store = makeStore({
    user: makeUser({ id: 1 }),
    minimalUser: { 2: makeMinimalUser({ id: 2 }) },
    groupChats: [
      makeGroupChat({ id: 7, createdTs: at(0), posts: recent, _nsVersion: 3, membership: { user: 1 } }),
    ],
  });
  if (isOpen) {
    const historicChatItems = [7, 8, 9].map(id => makeNthPost(id));
    store.dispatch(AppStateAction.setChatViewPaginationData('GC-7', { historicChatItems, cursor: 'older' }));
  }
  return store;
};
type TestStore = ReturnType<typeof makeChats>;

const viewOf = ({ getState }: TestStore) => select.appState.chatViewData(getState(), 7);
const shownIn = ({ getState }: TestStore) =>
  Object.fromEntries(select.message.chatItemsById(getState(), 7).map(({ id, text }) => [id, text]));
const reactionsOn = ({ getState }: TestStore, postId: number) =>
  select.message
    .chatItemsById(getState(), 7)
    .flatMap(item =>
      item.id === postId && 'emojiReactions' in item
        ? (item.emojiReactions ?? []).map(({ text }) => text)
        : [],
    );
const answer = (...data: GroupChatPost[]) => ({ data, _nsVersion: 4 });
const tick = () => new Promise(resolve => setTimeout(resolve));

beforeEach(() => {
  jest.useFakeTimers({ advanceTimers: true });
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(BackendService, 'getGroupChat').mockReturnValue(new Promise(() => undefined));
  jest.spyOn(BackendService, 'getGroupChats').mockReturnValue(new Promise(() => undefined));
  jest.spyOn(Toast, 'show');
  standIns.crashReports.length = 0;
});
afterEach(() => {
  // A chat is asked for once more at the end of a pause, which must not reach into the next test.
  jest.runAllTimers();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

describe('the sync of an open chat', () => {
  const sync = async (store: TestStore, ...posts: GroupChatPost[]) => {
    const request = jest.spyOn(BackendService, 'getGroupChatPosts').mockResolvedValue(answer(...posts));
    await store.dispatch(GroupChatAction.fetchNewPostActivity(7));
    return request.mock.lastCall;
  };
  const unchanged = { 7: 'Post 7', 8: 'Post 8', 9: 'Post 9', 10: 'Post 10', 11: 'Post 11', 12: 'Post 12' };

  it.each<[string, GroupChatPost[], object]>([
    ['an edit reaches a loaded page', [edited(8)], { ...unchanged, 8: 'Edited' }],
    ['an edit reaches a recent post', [edited(11)], { ...unchanged, 11: 'Edited' }],
    ['a new post is added', [makeNthPost(13)], { ...unchanged, 13: 'Post 13' }],
    ['an edited post from before the loaded ones waits for its page', [edited(3)], unchanged],
    [
      'a deleted post becomes a line of the history',
      [
        edited(8, {
          type: 'GA' as GroupChatPost['type'],
          text: null,
          gcAction: { type: 'MESSAGE_DELETED', actionUser: 2 },
        }),
      ],
      { ...unchanged, 8: undefined },
    ],
    [
      'an answer that comes late does not undo an edit',
      [makeNthPost(8, { text: 'Old', updatedTs: at(1) })],
      unchanged,
    ],
  ])('%s', async (_, posts, shown) => {
    const store = makeChats();
    await sync(store, ...posts);

    expect(shownIn(store)).toEqual(shown);
  });

  it('asks for changes first and for everything new from then on', async () => {
    const store = makeChats({ isOpen: false });

    expect(await sync(store, edited(8))).toEqual([
      7,
      undefined,
      at(0),
      EPostUpdateListQueryMode.UPDATES_ONLY,
    ]);
    expect(viewOf(store)).toMatchObject({ updateCursorTs: at(12) });
    expect(await sync(store, edited(8))).toEqual([
      7,
      undefined,
      at(12),
      EPostUpdateListQueryMode.ALL_NEW_ACTIVITY,
    ]);
    expect(viewOf(store)?.updateCursorTs).toBe(at(50));
  });

  it('skips nothing between pages that no sync has followed and the recent posts', async () => {
    const store = makeChats({ recent: [makeNthPost(13)] });
    const all = [7, 8, 9, 10, 11, 12, 13].map(id => makeNthPost(id));
    jest
      .spyOn(BackendService, 'getGroupChatPosts')
      .mockImplementation(async (_id, _cursor, since, mode) =>
        mode === EPostUpdateListQueryMode.UPDATES_ONLY
          ? answer()
          : answer(...all.filter(({ createdTs }) => createdTs >= String(since))),
      );
    await store.dispatch(GroupChatAction.fetchNewPostActivity(7));

    expect(shownIn(store)).toEqual({ ...unchanged, 13: 'Post 13' });
    expect(viewOf(store)).toMatchObject({ updateCursorTs: at(13), cursor: 'older' });
  });

  it('keeps new posts when a refresh cuts the chat back to its recent ones', async () => {
    const store = makeChats();
    await sync(store, makeNthPost(13), makeNthPost(14));
    const cut = makeGroupChat({ id: 7, posts: [makeNthPost(14)], _nsVersion: 9 });
    jest
      .spyOn(BackendService, 'getGroupChats')
      .mockResolvedValue({ data: [makeMembershipWithChat(cut)], _nsVersion: 9 });
    await store.dispatch(GroupChatAction.fetchChats(true));

    expect(Object.keys(shownIn(store))).toEqual(['7', '8', '9', '10', '11', '12', '13', '14']);
  });

  it('hides the translation of a text that was changed', async () => {
    const store = makeChats();
    store.dispatch(AppStateAction.setPostTranslationData(7, 8, 'Hola', 'es', 'Post 8'));
    store.dispatch(AppStateAction.setPostTranslationData(7, 9, 'Adiós', 'es', 'Post 9'));
    await sync(store, edited(8), makeNthPost(9));

    expect(shownIn(store)).toMatchObject({ 8: 'Edited', 9: 'Adiós' });
  });
});

it.each([
  [404, [12]],
  [500, [12, 11]],
])(
  'keeps of a review channel, when publishing its e-mail is answered %i, the posts %j',
  async (status, ids) => {
    const store = makeChats({
      recent: [makeNthPost(12), makeNthPost(11, { type: EPostType.EMAIL, email: 5 })],
    });
    jest
      .spyOn(BackendService, 'publishEmail')
      .mockRejectedValue(Object.assign(new Error('refused'), { isAxiosError: true, response: { status } }));

    await expect(store.dispatch(CommunityFyiAction.publishEmail(5, 7))).rejects.toBeDefined();
    expect(select.groupChats.normalizedById(store.getState(), 7)?.posts.map(({ id }) => id)).toEqual(ids);
  },
);

it('reads a chat back page by page', async () => {
  const store = makeChats();
  const next = '/v4/corvane/group_chat_posts?group_chat_id=7&cursor=a%3D1%26b';
  jest
    .spyOn(BackendService, 'getGroupChatPosts')
    .mockResolvedValueOnce({ ...answer(makeNthPost(6), makeNthPost(5)), next });
  jest.spyOn(BackendService, 'getGroupChatPosts').mockResolvedValueOnce(answer(makeNthPost(4)));

  expect(await store.dispatch(GroupChatAction.fetchPostPage(7, 'older'))).toBe('a=1&b');
  expect(await store.dispatch(GroupChatAction.fetchPostPage(7, 'a=1&b'))).toBeUndefined();
  expect(Object.keys(shownIn(store)).slice(0, 4)).toEqual(['4', '5', '6', '7']);
  expect(viewOf(store)?.cursor).toBe('a=1&b');
});

it('shows no gap between the loaded pages and what the device still held of long ago', async () => {
  const store = makeChats({ recent: [12, 11, 10, 2, 1].map(id => makeNthPost(id)) });
  expect(Object.keys(shownIn(store))).toEqual(['7', '8', '9', '10', '11', '12']);

  await store.dispatch(GroupChatAction.addPosts(7, [makeNthPost(13)], 4));
  expect(Object.keys(shownIn(store))).toEqual(['7', '8', '9', '10', '11', '12', '13']);

  const page = [6, 5, 4, 3, 2, 1].map(id => makeNthPost(id));
  jest.spyOn(BackendService, 'getGroupChatPosts').mockResolvedValue(answer(...page));
  await store.dispatch(GroupChatAction.fetchPostPage(7, 'older'));
  expect(Object.keys(shownIn(store))).toHaveLength(13);
});

it('keeps of a page from another source what its screen makes of it', async () => {
  const store = makeChats();
  await store.dispatch(
    GroupChatAction.fetchPostPage(7, 'older', {
      fetchMorePosts: async () => answer(makeNthPost(6), makeNthPost(5)),
      formatResponseData: ({ data }) => data.slice(0, 1),
    }),
  );

  expect(Object.keys(shownIn(store)).slice(0, 2)).toEqual(['6', '7']);
});

describe('a single post', () => {
  it('is not asked for while its chat is unknown', async () => {
    const request = jest.spyOn(BackendService, 'getGroupChatPost');

    expect(await makeChats().dispatch(GroupChatAction.fetchPost(99, 1))).toBeUndefined();
    expect(request).not.toHaveBeenCalled();
  });

  it.each([
    [8, [12, 11, 10]],
    [13, [13, 12, 11, 10]],
  ])('%s leaves the recent posts %j', async (id, recent) => {
    const store = makeChats();
    jest.spyOn(BackendService, 'getGroupChatPost').mockResolvedValue({ data: edited(id), _nsVersion: 4 });
    await store.dispatch(GroupChatAction.fetchPost(7, id));

    expect(store.getState().groupChats[0]?.posts.map(post => post.id)).toEqual(recent);
    expect(shownIn(store)[id]).toBe('Edited');
  });
});

describe('a reaction', () => {
  // One post of a loaded page and one of the recent ones.
  describe.each([8, 11])('on post %s', postId => {
    const makeReacted = async () => {
      const store = makeChats();
      jest
        .spyOn(BackendService, 'getGroupChatPosts')
        .mockResolvedValue(answer(edited(postId, { emojiReactions: [love] })));
      await store.dispatch(GroupChatAction.fetchNewPostActivity(7));
      return store;
    };
    const resolved = { ...love, fromUser: makeUser({ id: 1 }) };

    it('shows at once, and the earlier one comes back when it fails', async () => {
      const store = await makeReacted();
      jest.spyOn(BackendService, 'createGroupChatPostReaction').mockRejectedValue(new Error('lost'));
      const sending = store.dispatch(GroupChatAction.sendPostReaction(7, postId, '🎉'));

      expect(reactionsOn(store, postId)).toEqual(['🎉']);
      expect(select.appState.pendingRequests(store.getState())).toEqual([`set-post-reaction-${postId}`]);
      await expect(sending).rejects.toThrow('lost');
      expect(reactionsOn(store, postId)).toEqual(['❤️']);
      expect(select.appState.pendingRequests(store.getState())).toEqual([]);
    });

    it('goes at once, and comes back when the removal fails', async () => {
      const store = await makeReacted();
      jest.spyOn(BackendService, 'removeGroupChatPostReaction').mockRejectedValue(new Error('lost'));
      const removing = store.dispatch(GroupChatAction.removePostReaction(7, postId, resolved));

      expect(reactionsOn(store, postId)).toEqual([]);
      await expect(removing).rejects.toThrow('lost');
      expect(reactionsOn(store, postId)).toEqual(['❤️']);
    });

    it('stays when news of it came although the answer was lost', async () => {
      const store = await makeReacted();
      const party = { ...love, id: 6, text: '🎉' };
      jest.spyOn(BackendService, 'createGroupChatPostReaction').mockImplementation(() => {
        store.dispatch(GroupChatAction.updatePosts(7, [edited(postId, { emojiReactions: [party] })], 5));
        return Promise.reject(new Error('lost'));
      });
      await expect(store.dispatch(GroupChatAction.sendPostReaction(7, postId, '🎉'))).rejects.toThrow('lost');

      expect(reactionsOn(store, postId)).toEqual(['🎉']);
    });

    it('stays as the backend answered it', async () => {
      const store = await makeReacted();
      const party = { ...love, id: 6, text: '🎉' };
      jest.spyOn(BackendService, 'createGroupChatPostReaction').mockResolvedValue({
        data: edited(postId, { updatedTs: at(55), emojiReactions: [party] }),
        _nsVersion: 5,
      });
      await store.dispatch(GroupChatAction.sendPostReaction(7, postId, '🎉'));

      expect(reactionsOn(store, postId)).toEqual(['🎉']);
    });
  });
});

it.each([
  ['delete', 'deleteGroupChatPost', GroupChatAction.deletePost(7, 8)],
  ['edit', 'updateGroupChatPost', GroupChatAction.editPost(7, 8, 'Edited')],
] as const)(
  'reports quietly when only the sync after a %s fails, and passes a refusal on',
  async (_, operation, action) => {
    const store = makeChats();
    const write = jest.spyOn(BackendService, operation).mockResolvedValue();
    const sync = jest.spyOn(BackendService, 'getGroupChatPosts').mockRejectedValue(new Error('lost'));

    await store.dispatch(action);
    expect(standIns.crashReports.length).toBe(1);
    expect(Toast.show).not.toHaveBeenCalled();

    write.mockRejectedValue(new Error('refused'));
    await expect(store.dispatch(action)).rejects.toThrow('refused');
    expect(sync).toHaveBeenCalledTimes(1);
  },
);

describe('chats', () => {
  it('are merged from the list only when it is news, with every membership', async () => {
    const store = makeChats();
    const record = makeMembershipWithChat({ id: 8, memberships: [{ user: 1 }, { user: 2 }] });
    const request = jest
      .spyOn(BackendService, 'getGroupChats')
      .mockResolvedValue({ data: [record], _nsVersion: 5 });
    await store.dispatch(GroupChatAction.fetchChats(true));
    request.mockResolvedValue({ data: [], _nsVersion: 4 });
    await store.dispatch(GroupChatAction.fetchChats(true));

    expect(store.getState().groupChats.map(({ id }) => id)).toEqual([8]);
    expect(select.groupChatMemberships.membershipCountForGroupChatId(store.getState(), 8)).toBe(2);
  });

  it('of an unknown community first bring the household up to date', async () => {
    const store = makeChats();
    const directory = makeDirectory({ id: 111 });
    jest
      .spyOn(BackendService, 'getGroupChat')
      .mockResolvedValue({ data: makeMembershipWithChat({ id: 8, directory: 111 }), _nsVersion: 5 });
    jest.spyOn(UserAction, 'fetchMyUserInfo').mockReturnValue(async (dispatch, getState) => {
      dispatch(UserAction.updateLocalUser({ directories: [directory] }));
      return getState().user;
    });

    expect((await store.dispatch(GroupChatAction.fetchChat(8)))?.directory).toEqual(directory);
  });

  it.each([
    [true, 1],
    [false, 0],
  ])('that were unread take the answer when read with refresh %s', async (refresh, merged) => {
    const store = makeChats();
    const data = makeMembershipWithChat({ id: 7, _nsVersion: 3 }, { lastReadTs: at(59) });
    jest.spyOn(BackendService, 'groupChatMarkAsRead').mockResolvedValue({ data, _nsVersion: 4 });
    await store.dispatch(GroupChatAction.setMarkAsRead(7, refresh));

    expect(store.getState().groupChats.filter(({ membership }) => membership?.lastReadTs)).toHaveLength(
      merged,
    );
  });

  it('that are new bring the list up to date, known ones do not', async () => {
    const store = makeChats();
    const data = makeMembershipWithChat({ id: 8 }, { muting: GroupChatMuteType.NONE });
    jest.spyOn(BackendService, 'createGroupChat').mockResolvedValue({ data, _nsVersion: 4 });

    for (let time = 0; time < 2; time += 1) {
      await store.dispatch(
        GroupChatAction.createChat({ creator: 1, memberships: [{ user: 1 }], topic: 'Picnic' }),
      );
    }
    expect(BackendService.getGroupChats).toHaveBeenCalledTimes(1);
  });

  it.each<[string, AppThunk<Promise<unknown>>]>([
    ['the first comment', GroupChatAction.initialiseFyiChat(3)],
    ['news', GroupChatAction.fetchChat(8)],
    ['the list', GroupChatAction.fetchChats(true)],
  ])('that come by %s are found from their FYI, although its record names none', async (_, action) => {
    const store = makeStore({ user: makeUser({ id: 1 }), communityFyis: [makeCommunityFyi({ id: 3 })] });
    const data = makeMembershipWithChat({ id: 8, type: ChatType.FYI, parentTool: 3 });
    jest.spyOn(BackendService, 'initialiseFyiChat').mockResolvedValue({ data, _nsVersion: 4 });
    jest.spyOn(BackendService, 'getGroupChat').mockResolvedValue({ data, _nsVersion: 4 });
    jest.spyOn(BackendService, 'getGroupChats').mockResolvedValue({ data: [data], _nsVersion: 4 });
    const edited = makeCommunityFyi({ id: 3, location: 'Gym', _nsVersion: 2 });
    jest.spyOn(BackendService, 'getCommunityFyi').mockResolvedValue({ data: edited, _nsVersion: 2 });
    await store.dispatch(action);
    await store.dispatch(CommunityFyiAction.fetchCommunityFyi(3));

    expect(select.communityFyis.byId(store.getState(), 3)).toMatchObject({ location: 'Gym', toolChat: 8 });
  });

  it('that were left go with what they had loaded', async () => {
    const store = makeChats();
    jest.spyOn(BackendService, 'exitChat').mockResolvedValue();
    await store.dispatch(GroupChatAction.exitChat(7));
    store.dispatch(GroupChatAction.removeChat(7));
    await tick();

    expect([store.getState().groupChats, viewOf(store)]).toEqual([[], undefined]);
    expect(BackendService.getGroupChats).toHaveBeenCalledTimes(1);
  });
});
