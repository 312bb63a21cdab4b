import { EPostType } from '../src/constants';
import { BackendService } from '../src/services';
import { GroupChatAction } from '../src/store/actions';
import { select } from '../src/store/selectors';
import { makeGroupChat, makeMinimalUser, makePost } from '../src/store/testing/factories';
import { makeStore } from '../src/store/testing/store';
import type { GroupChatPost, PostPage } from '../src/types';
import { median } from './median';

const pageLength = 50;
const recentPosts = 20;
const families = 40;
const rounds = 15;
const newPosts = 100;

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
const makePages = (posts: number): PostPage[] => {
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

/** A chat of its own each time, or the last one's timeline would be remembered. */
let lastChatId = 0;

const makeChat = (posts: number) => {
  lastChatId += 1;
  const id = lastChatId;
  const all = makePages(posts).flatMap(({ data }) => data);
  const store = makeStore({
    minimalUser: Object.fromEntries(
      Array.from({ length: families }, (_, index) => [index + 1, makeMinimalUser({ id: index + 1 })]),
    ),
    groupChats: [makeGroupChat({ id, posts: structuredClone(all.slice(0, recentPosts)) })],
  });
  const showTimeline = () => select.message.chatItemsById(store.getState(), id, true, true, true);

  BackendService.getGroupChatPosts = () => Promise.resolve({ data: all, _nsVersion: 1 });
  // The chat itself follows a new post later, and nobody waits for it.
  BackendService.getGroupChat = () => new Promise(() => undefined);

  return {
    all,
    load: async () => {
      await store.dispatch(GroupChatAction.fetchPostPage(id));
      showTimeline();
    },
    receive: async (post: GroupChatPost) => {
      BackendService.getGroupChatPost = () => Promise.resolve({ data: post, _nsVersion: post.id });
      await store.dispatch(GroupChatAction.fetchPost(id, post.id));
      showTimeline();
    },
  };
};

/** From 10,000 posts as the backend's pages hold them to the timeline, as a multiple of sorting them by time. */
export const timelineCold = async () => {
  const ratios: number[] = [];

  for (let round = 0; round < rounds; round += 1) {
    const { all, load } = makeChat(10_000);
    const shuffled = shuffle(all);
    const sorting = await durationOf(() => shuffled.sort(byTime));
    ratios.push((await durationOf(load)) / sorting);
  }

  return median(ratios);
};

/** Until the timeline of 500 posts is right again after a new one. */
export const timelineNewPostMs = async () => {
  const posts = 500;
  const { load, receive } = makeChat(posts);
  await load();
  const durations: number[] = [];

  for (let index = posts; index < posts + newPosts; index += 1) {
    const post = structuredClone(makeNthPost(index));
    durations.push(await durationOf(() => receive(post)));
  }

  return median(durations);
};
