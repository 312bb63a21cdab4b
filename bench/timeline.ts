import { EPostType } from '../src/constants';
import { BackendService } from '../src/services';
import { GroupChatAction } from '../src/store/actions';
import { select } from '../src/store/selectors';
import { makeGroupChat, makeMinimalUser, makePost } from '../src/store/testing/factories';
import { makeStore } from '../src/store/testing/store';
import type { GroupChatPost, PostPage } from '../src/types';
import { median } from './median';

const posts = 10_000;
const pageLength = 50;
const recentPosts = 20;
const families = 40;
const rounds = 15;
const newPostsInRound = 25;

const began = Date.parse('2026-01-05T08:00:00Z');
const timeOf = (index: number) => `${new Date(began + index * 19_000).toISOString().slice(0, -1)}000Z`;

/** Mostly texts, some of them with a reaction; photos, now and then two in a row; a few lines about new members. */
const makeNthPost = (index: number): GroupChatPost => {
  const createdTs = timeOf(index);
  const fromUser = 1 + (Math.floor(index / 3) % families);
  const fields = {
    id: 50_000 + index,
    fromUser,
    fromFamilyMember: fromUser,
    createdTs,
    updatedTs: createdTs,
  };

  if (index % 100 === 99) {
    const gcAction = { type: 'MEMBER_ADDED', actionUser: fromUser, relatedUsers: [3], createdTs };
    return makePost({ ...fields, type: EPostType.GC_ACTION, text: null, gcAction });
  }
  if (index % 20 > 17) {
    return makePost({ ...fields, type: EPostType.PHOTO, text: null, photoUrl: `posts/${index}.jpg` });
  }
  const emojiReactions = index % 8 === 0 ? [{ id: index, text: '❤️', createdTs, fromUser: 2 }] : [];

  return makePost({ ...fields, text: `See you at the gate at ${index % 12}`, emojiReactions });
};

/** Records of their own for each round, in the order in which a chat is read back: the newest page first. */
const makePages = (): PostPage[] => {
  const newestFirst = Array.from({ length: posts }, (_, index) => makeNthPost(posts - 1 - index));
  const pages = Array.from({ length: posts / pageLength }, (_, index) => ({
    data: newestFirst.slice(index * pageLength, (index + 1) * pageLength),
    _nsVersion: 1,
  }));

  return JSON.parse(JSON.stringify(pages));
};

const shuffle = <Entry>(entries: readonly Entry[]): Entry[] =>
  entries
    .map(entry => ({ entry, place: Math.random() }))
    .sort((first, second) => first.place - second.place)
    .map(({ entry }) => entry);

const byTime = (first: GroupChatPost, second: GroupChatPost) => {
  if (first.createdTs === second.createdTs) return 0;
  return first.createdTs < second.createdTs ? -1 : 1;
};

const durationOf = async (work: () => unknown) => {
  const started = performance.now();
  await work();
  return performance.now() - started;
};

type Round = { sorting: number; cold: number; newPost: number };

const runRound = async (chatId: number): Promise<Round> => {
  const pages = makePages();
  const all = pages.flatMap(({ data }) => data);
  const store = makeStore({
    minimalUser: Object.fromEntries(
      Array.from({ length: families }, (_, index) => [index + 1, makeMinimalUser({ id: index + 1 })]),
    ),
    groupChats: [makeGroupChat({ id: chatId, posts: structuredClone(all.slice(0, recentPosts)) })],
  });
  const showTimeline = () => select.message.chatItemsById(store.getState(), chatId, true, true, true);

  const shuffled = shuffle(all);
  const sorting = await durationOf(() => shuffled.sort(byTime));

  BackendService.getGroupChatPosts = () => Promise.resolve({ data: all, _nsVersion: 1 });
  const cold = await durationOf(async () => {
    await store.dispatch(GroupChatAction.fetchPostPage(chatId));
    showTimeline();
  });

  const newPosts: number[] = [];
  for (let index = posts; index < posts + newPostsInRound; index += 1) {
    const post = structuredClone(makeNthPost(index));
    BackendService.getGroupChatPost = () => Promise.resolve({ data: post, _nsVersion: index });
    newPosts.push(
      await durationOf(async () => {
        await store.dispatch(GroupChatAction.fetchPost(chatId, post.id));
        showTimeline();
      }),
    );
  }

  return { sorting, cold, newPost: median(newPosts) };
};

let measured: Promise<Round[]> | undefined;

const measure = async () => {
  // The chat itself follows a new post later, and nobody waits for it.
  BackendService.getGroupChat = () => new Promise(() => undefined);

  const results: Round[] = [];
  // A chat of its own for each round, or the last one's timeline would be remembered.
  for (let round = 0; round < rounds; round += 1) results.push(await runRound(round + 1));

  return results;
};

const medianRatio = async (ratioOf: (round: Round) => number) =>
  median((await (measured ??= measure())).map(ratioOf));

/** From 10,000 posts as the backend's pages hold them to the timeline, as a multiple of sorting them by time. */
export const timelineCold = () => medianRatio(({ cold, sorting }) => cold / sorting);

/** Until the timeline is right again after one new post, as a part of the cold time. */
export const timelineNewPost = () => medianRatio(({ newPost, cold }) => newPost / cold);
