import { EPostType } from '../../constants';
import { BackendService, type NewPost } from '../../services';
import { Toast } from '../../utils';
import type { GroupChatPost } from '../../types';
import { getRowKey, isPendingItem, normalizeGroupChat, QueueManager } from '../model';
import { select } from '../selectors';
import { groupChatSlice, resetUserData } from '../slices';
import {
  makeFamilyMember,
  makeGroupChat,
  makeMembershipWithChat,
  makePost,
  makeUser,
} from '../testing/factories';
import { makeStore } from '../testing/store';
import { GroupChatAction } from './GroupChatAction';
import { PendingMessageAction } from './PendingMessageAction';

let chatId = 0;
let posted: NewPost[] = [];

/** A chat of its own for each test, as the queues last as long as the process. */
const makeChat = () => {
  chatId += 1;
  return makeStore({
    user: makeUser({ id: 1, familyMembers: [makeFamilyMember({ id: 10, matchesAccessToken: true })] }),
    groupChats: [makeGroupChat({ id: chatId, membership: { user: 1 } })],
  });
};
type TestStore = ReturnType<typeof makeChat>;

const messagesIn = ({ getState }: TestStore) => select.pendingMessages.byGroupChatId(getState(), chatId);
const photo = (path: string, type: EPostType.PHOTO | EPostType.VIDEO = EPostType.PHOTO) => ({
  path,
  type,
  width: 4,
  height: 3,
});
const text = (words: string) => ({ text: words });
const namesOf = (bodies: NewPost[]) =>
  bodies.map(body =>
    'text' in body ? body.text : 'photoFilename' in body ? body.photoFilename : body.filename,
  );

/** Settles the uploads by hand. */
const holdUploads = () => {
  const uploads: Record<string, { resolve: (name: string) => void; reject: (error: Error) => void }> = {};
  const hold = (path: string) =>
    new Promise<string>((resolve, reject) => {
      uploads[path] = { resolve, reject };
    });
  jest.spyOn(BackendService, 'uploadPhoto').mockImplementation(hold);
  jest.spyOn(BackendService, 'uploadFile').mockImplementation(hold);
  return uploads;
};

const answerPost = async (id: number, body: NewPost) => {
  posted.push(body);
  const fileName = 'photoFilename' in body ? body.photoFilename : undefined;
  const post = makePost({
    ...body,
    type: 'text' in body ? EPostType.MESSAGE : EPostType.PHOTO,
    photoUrl: fileName && `https://media/${fileName}`,
  });
  return {
    data: makeMembershipWithChat({ id, posts: [post], _nsVersion: 10 + posted.length }),
    _nsVersion: 10,
  };
};

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(Toast, 'show');
  posted = [];
  jest.spyOn(BackendService, 'createGroupChatPost').mockImplementation(answerPost);
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('gives every message an id of its own, also within one millisecond', async () => {
  const { dispatch } = makeChat();
  const add = () =>
    dispatch(
      PendingMessageAction.groupChatAddMessage({
        groupChatId: chatId,
        type: EPostType.MESSAGE,
        createdTs: '',
      }),
    );

  expect(new Set(await Promise.all([add(), add(), add()])).size).toBe(3);
});

it('posts texts in the order in which they were sent, and goes on after a failure', async () => {
  const store = makeChat();
  jest.spyOn(BackendService, 'createGroupChatPost').mockRejectedValueOnce(new Error('lost'));
  const sends = ['one', 'two', 'three'].map(words => store.dispatch(GroupChatAction.sendPost(chatId, words)));
  const first = expect(sends[0]).rejects.toThrow('lost');
  expect(messagesIn(store).map(message => message.text)).toEqual(['one', 'two', 'three']);

  await jest.advanceTimersByTimeAsync(1000);
  await first;
  await Promise.all(sends.slice(1));

  expect(posted).toEqual([text('two'), text('three')]);
  expect(messagesIn(store)).toEqual([]);
});

it('keeps a text in its row when the post takes its place', async () => {
  const store = makeChat();
  const sending = store.dispatch(GroupChatAction.sendPost(chatId, 'Hello'));
  const [message] = messagesIn(store);
  await jest.advanceTimersByTimeAsync(500);
  await sending;

  const [post] = store.getState().groupChats[0]!.posts;
  expect(getRowKey({ key: `post-${post?.id}` })).toBe(`pendingMessage-${message?.id}`);
});

it('lets a text wait for photos that are still uploading, but no document', async () => {
  const store = makeChat();
  const uploads = holdUploads();
  const sends = [
    store.dispatch(GroupChatAction.sendPhotos(chatId, 'chat-7', [photo('a'), photo('b', EPostType.VIDEO)])),
    store.dispatch(GroupChatAction.sendPost(chatId, 'after')),
    store.dispatch(GroupChatAction.sendFile(chatId, 'chat-7', 'c', 'Menu.pdf')),
  ];
  uploads.c?.resolve('c1');
  uploads.b?.resolve('b1');
  await jest.advanceTimersByTimeAsync(500);
  expect(posted).toEqual([{ filename: 'c1', originalFilename: 'Menu.pdf', type: EPostType.DOCUMENT }]);

  uploads.a?.resolve('a1');
  await jest.advanceTimersByTimeAsync(500);
  await Promise.all(sends);

  expect(BackendService.uploadPhoto).toHaveBeenCalledWith('a', 'posts/chat-7');
  expect(posted.slice(1)).toEqual([
    { photoFilename: 'a1', type: EPostType.PHOTO },
    { filename: 'b1', originalFilename: 'b1', type: EPostType.VIDEO },
    text('after'),
  ]);
  // The picture on the device stands in for the new one.
  expect(store.getState().groupChats[0]?.posts.find(post => post.photoUrl?.includes('a1'))?.localPhoto).toBe(
    'a',
  );
});

it('keeps media that failed, marked, and rejects once it has tried them all', async () => {
  const store = makeChat();
  const uploads = holdUploads();
  const sends = [
    store.dispatch(
      GroupChatAction.sendPhotos(
        chatId,
        'chat-7',
        ['a', 'b', 'c'].map(path => photo(path)),
      ),
    ),
    store.dispatch(GroupChatAction.sendFile(chatId, 'chat-7', 'd', 'Menu.pdf')),
  ];
  const outcomes = Promise.allSettled(sends);
  uploads.a?.resolve('a1');
  uploads.b?.reject(new Error('lost'));
  uploads.c?.resolve('c1');
  uploads.d?.reject(new Error('lost'));
  await jest.advanceTimersByTimeAsync(500);

  expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  expect(namesOf(posted)).toEqual(['a1', 'c1']);
  expect(messagesIn(store)).toMatchObject([
    { localPhoto: 'b', failedToSend: true },
    { localFile: 'd', failedToSend: true },
  ]);
  expect(Toast.show).not.toHaveBeenCalled();
  expect(QueueManager.getQueue(chatId).isEmpty()).toBe(true);
});

it.each([
  [
    'photo',
    'uploadPhoto' as const,
    (fileName?: string) => GroupChatAction.sendPhotos(chatId, 'chat-7', [{ ...photo('a'), fileName }]),
  ],
  [
    'file',
    'uploadFile' as const,
    (fileName?: string) => GroupChatAction.sendFile(chatId, 'chat-7', 'a', 'Menu.pdf', fileName),
  ],
])('uploads a %s once, and drops it as soon as its post turns out to exist', async (_, method, sendMedia) => {
  const store = makeChat();
  const upload = jest.spyOn(BackendService, method).mockResolvedValue('a1');
  jest.spyOn(BackendService, 'createGroupChatPost').mockRejectedValue(new Error('no answer'));
  const send = async (fileName?: string) => {
    const outcome = store.dispatch(sendMedia(fileName)).catch(String);
    await jest.advanceTimersByTimeAsync(500);
    return outcome;
  };

  expect(await send()).toBe('Error: no answer');
  await send(messagesIn(store)[0]?.fileName);
  expect(upload).toHaveBeenCalledTimes(1);
  expect(messagesIn(store)).toHaveLength(2);

  const { data } = await answerPost(chatId, { photoFilename: 'a1', type: EPostType.PHOTO });
  store.dispatch(groupChatSlice.actions.updateGroupChat({ data: normalizeGroupChat({ data }) }));
  expect(messagesIn(store)).toEqual([]);

  // The post can also be quicker than the news that its answer will not come.
  expect(await send()).toBeUndefined();
  expect(messagesIn(store)).toEqual([]);
});

describe('a message whose post comes before its answer', () => {
  const { PHOTO, VIDEO, DOCUMENT, GC_ACTION } = EPostType;
  const own = { fromFamilyMember: 10 };
  const itemsIn = ({ getState }: TestStore) => select.message.chatItemsById(getState(), chatId);
  const bring = (store: TestStore, posts: GroupChatPost[]) => {
    const [stored] = store.getState().groupChats;
    const data = { ...stored!, posts, _nsVersion: stored!._nsVersion + 1 };
    store.dispatch(groupChatSlice.actions.updateGroupChat({ data }));
  };
  /** Leaves the answers out until they are given by hand. */
  const holdAnswers = () => {
    const losses: (() => void)[] = [];
    jest
      .spyOn(BackendService, 'createGroupChatPost')
      .mockImplementation(
        () => new Promise((_, reject) => losses.push(() => reject(new Error('no answer')))),
      );
    return losses;
  };

  beforeEach(() => {
    jest.spyOn(BackendService, 'uploadPhoto').mockResolvedValue('a1');
    jest.spyOn(BackendService, 'uploadFile').mockResolvedValue('a1');
  });

  it.each([
    ['text', () => GroupChatAction.sendPost(chatId, 'Hello'), {}, {}],
    ['text that ends in a blank', () => GroupChatAction.sendPost(chatId, 'Hello '), {}, {}],
    [
      'photo',
      () => GroupChatAction.sendPhotos(chatId, '', [photo('a')]),
      { type: PHOTO, photoUrl: 'https://media/a1' },
      { localPhoto: 'a' },
    ],
    [
      'video',
      () => GroupChatAction.sendPhotos(chatId, '', [photo('a', VIDEO)]),
      { type: VIDEO, fileUrl: 'https://media/a1' },
      { localPhoto: 'a' },
    ],
    [
      'file',
      () => GroupChatAction.sendFile(chatId, '', 'a', 'Menu.pdf'),
      { type: DOCUMENT, fileUrl: 'https://media/a1' },
      { localFile: 'a', localFileName: 'Menu.pdf' },
    ],
  ])('gives way to it, as a %s, and is never said to have failed', async (_, send, fields, copy) => {
    const store = makeChat();
    const losses = holdAnswers();
    const sending = store.dispatch(send());
    const [message] = itemsIn(store);
    await jest.advanceTimersByTimeAsync(500);
    const post = makePost({ ...own, ...fields });
    bring(store, [post]);

    const items = itemsIn(store);
    expect(items).toMatchObject([{ id: post.id, ...copy }]);
    expect(getRowKey(items[0]!)).toBe(message?.key);

    bring(store, [{ ...post, type: GC_ACTION, text: null, photoUrl: null, fileUrl: null }]);
    losses[0]?.();
    await expect(sending).resolves.toBeUndefined();
    expect(itemsIn(store).filter(isPendingItem)).toEqual([]);
    expect(messagesIn(store)).toEqual([]);
  });

  it('takes a post for that of one text only, and neither an earlier one nor that of the partner', async () => {
    const store = makeChat();
    const losses = holdAnswers();
    const earlier = makePost({ ...own, text: 'Yes' });
    bring(store, [earlier]);
    const send = () => store.dispatch(GroupChatAction.sendPost(chatId, 'Yes'));
    const sends = [send(), send()];
    const pending = () => itemsIn(store).filter(isPendingItem).length;
    expect(pending()).toBe(2);

    bring(store, [makePost({ text: 'Yes', fromFamilyMember: 11 })]);
    expect(pending()).toBe(2);
    const post = makePost({ ...own, text: 'Yes' });
    bring(store, [post]);
    expect(pending()).toBe(1);
    bring(store, [{ ...post, text: 'Yes, I can' }]);
    expect(pending()).toBe(1);

    const outcomes = Promise.allSettled(sends);
    await jest.advanceTimersByTimeAsync(500);
    losses[0]?.();
    await jest.advanceTimersByTimeAsync(500);
    losses[1]?.();
    expect((await outcomes).map(({ status }) => status)).toEqual(['fulfilled', 'rejected']);
  });

  it('gives way also where only a page of the reopened chat brings it', async () => {
    const store = makeChat();
    holdAnswers();
    store.dispatch(GroupChatAction.sendPhotos(chatId, '', [photo('a')])).catch(String);
    await jest.advanceTimersByTimeAsync(500);
    const post = makePost({ ...own, type: PHOTO, photoUrl: 'https://media/a1' });
    jest.spyOn(BackendService, 'getGroupChatPosts').mockResolvedValue({ data: [post], _nsVersion: 2 });
    await store.dispatch(GroupChatAction.fetchPostPage(chatId));

    expect(itemsIn(store)).toMatchObject([{ id: post.id, localPhoto: 'a' }]);
  });
});

it('posts nothing that was being sent at a sign-out, and lets the next account write at once', async () => {
  const store = makeChat();
  const uploads = holdUploads();
  const sends = [
    store.dispatch(GroupChatAction.sendPhotos(chatId, 'chat-7', [photo('a')])),
    store.dispatch(GroupChatAction.sendPost(chatId, 'mine')),
    store.dispatch(GroupChatAction.sendFile(chatId, 'chat-7', 'b', 'Menu.pdf')),
  ];
  store.dispatch(resetUserData());
  // The upload of the photo hangs on.
  uploads.b?.resolve('b1');
  const next = store.dispatch(GroupChatAction.sendPost(chatId, 'theirs'));
  await jest.advanceTimersByTimeAsync(500);
  await next;
  expect(posted).toEqual([text('theirs')]);

  uploads.a?.resolve('a1');
  await jest.advanceTimersByTimeAsync(500);
  await Promise.all(sends);
  expect(posted).toEqual([text('theirs')]);
});
