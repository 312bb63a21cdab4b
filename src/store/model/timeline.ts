import { weakMapMemoize } from 'reselect';

import { EPostType } from '../../constants';
import {
  ChatItemType,
  type GroupChatPost,
  type PendingMessage,
  type PostTranslation,
  type UserMap,
} from '../../types';
import { ObjectUtil } from '../../utils';
import {
  formatPendingMessage,
  formatPost,
  isPendingItem,
  PENDING_LEAD_MS,
  type ActionItem,
  type ChatItem,
  type ItemContext,
  type MultiPhotoItem,
  type PhotoItem,
} from './chatItems';
import { comparePosts } from './posts';

export type TimelineSource = ItemContext & {
  /** As `mergePosts` gives them: from the oldest to the newest, each once. */
  posts: readonly GroupChatPost[];
  pendingMessages: readonly PendingMessage[];
  translations: Readonly<Record<number, PostTranslation | undefined>>;
};

export type TimelineOptions = {
  includeActions?: boolean;
  includeEvents?: boolean;
  /** Keeps the history lines that draw nothing. */
  keepNullActions?: boolean;
  groupPhotos?: boolean;
};

const commonStart = (first: readonly unknown[], second: readonly unknown[]) => {
  const length = Math.min(first.length, second.length);
  let index = 0;
  while (index < length && first[index] === second[index]) index += 1;

  return index;
};

const isSameList = (first: readonly unknown[], second: readonly unknown[]) =>
  first.length === second.length && commonStart(first, second) === first.length;

// Runs of photos

const RUN_LENGTH_SECONDS = 30;

const takenAt = (photo: PhotoItem) => Date.parse(photo.sentAt) - (isPendingItem(photo) ? PENDING_LEAD_MS : 0);

/** By its first photo, so that a run is drawn anew only when it has changed. */
const runs = new WeakMap<PhotoItem, MultiPhotoItem>();

const closeRun = (posts: PhotoItem[]): ChatItem[] => {
  const [first] = posts;
  if (!first || posts.length === 1 || posts.some(isPendingItem)) return posts;

  const known = runs.get(first);
  if (known && isSameList(known.posts, posts)) return [known];

  const id = posts.map(photo => photo.id).join();
  const run: MultiPhotoItem = {
    id,
    key: `multi-photo-${id}`,
    type: ChatItemType.MULTI_PHOTO,
    sentAt: first.sentAt,
    posts,
  };
  runs.set(first, run);

  return [run];
};

/** Puts the photos that one family sent within half a minute into one entry. */
export const groupConsecutivePhotoPostsFromSameUser = (items: readonly ChatItem[]): ChatItem[] => {
  const grouped: ChatItem[] = [];
  let run: PhotoItem[] = [];

  const belongsToRun = (photo: PhotoItem) => {
    const [first] = run;
    if (!first?.sender || first.sender.id !== photo.sender?.id) return false;
    return Math.trunc((takenAt(photo) - takenAt(first)) / 1000) <= RUN_LENGTH_SECONDS;
  };

  for (const item of items) {
    const isPhoto = item.type === ChatItemType.PHOTO;
    if (run.length > 0 && !(isPhoto && belongsToRun(item))) {
      grouped.push(...closeRun(run));
      run = [];
    }
    if (isPhoto) run.push(item);
    else grouped.push(item);
  }

  return grouped.concat(closeRun(run));
};

// From posts to items

const getNextExpiry = (posts: readonly GroupChatPost[]) => {
  const now = Date.now();
  let next = Infinity;
  for (const { toolMetadata } of posts) {
    const expiry = toolMetadata?.expiryTs ? Date.parse(toolMetadata.expiryTs) : 0;
    if (expiry >= now && expiry < next) next = expiry;
  }

  return next;
};

const comparedByContent: readonly string[] = ['extraData', 'emojiReactions'] satisfies (keyof PhotoItem)[];

/** The last item, unless the new one differs from it. */
const keepItem = (last: ChatItem | undefined, item: ChatItem): ChatItem => {
  if (!last) return item;
  const lastFields = new Map(Object.entries(last));
  const fields = Object.entries(item);
  const isSame =
    fields.length === lastFields.size &&
    fields.every(([name, value]) =>
      comparedByContent.includes(name)
        ? ObjectUtil.isEqual(value, lastFields.get(name))
        : Object.is(value, lastFields.get(name)),
    );

  return isSame ? last : item;
};

/** Their items name households and nothing else. */
const messageTypes = new Set([
  EPostType.MESSAGE,
  EPostType.PHOTO,
  EPostType.VIDEO,
  EPostType.DOCUMENT,
  EPostType.EMAIL,
]);

const namesSameUsers = ({ fromUser, emojiReactions }: GroupChatPost, users: UserMap, others: UserMap) =>
  users[fromUser] === others[fromUser] &&
  (emojiReactions ?? []).every(reaction => users[reaction.fromUser] === others[reaction.fromUser]);

/**
 * Keeps one item for each post of a chat. A post of the same content keeps its item,
 * also when an answer brought the post anew or somebody's record has changed: an item
 * that is a new object is drawn anew.
 */
const createItemList = () => {
  const items: ChatItem[] = [];
  let last: TimelineSource | undefined;
  /** When the next tool runs out, which changes its item. */
  let validUntil = 0;

  /** Gives the place from which on something has changed. */
  const update = (source: TimelineSource): number => {
    const { posts, translations, chatId, defaultChatSubtype, selfUser, maps } = source;
    const context: ItemContext = { chatId, defaultChatSubtype, selfUser, maps };
    const isSameContext =
      last?.maps === maps &&
      last.selfUser === selfUser &&
      last.defaultChatSubtype === defaultChatSubtype &&
      Date.now() <= validUntil;
    /** Whether the same post still gives the same item. */
    const isUnaffected = (post: GroupChatPost) =>
      last?.translations[post.id] === translations[post.id] &&
      (isSameContext ||
        (!!last && messageTypes.has(post.type) && namesSameUsers(post, last.maps.userMap, maps.userMap)));

    const start = isSameContext && last?.translations === translations ? commonStart(last.posts, posts) : 0;
    const lastPosts = last?.posts.slice(start) ?? [];
    const lastItems = items.splice(start);
    let lastIndex = 0;
    let changedFrom = posts.length;

    for (let index = start; index < posts.length; index += 1) {
      const post = posts[index]!;
      // Both lists are in the same order, so an earlier copy of the post never lies behind.
      while (lastIndex < lastPosts.length && comparePosts(lastPosts[lastIndex]!, post) < 0) lastIndex += 1;
      const lastPost = lastPosts[lastIndex];
      const lastItem = lastPost?.id === post.id ? lastItems[lastIndex] : undefined;

      const isUnchanged =
        lastItem && isUnaffected(post) && (lastPost === post || ObjectUtil.isEqual(lastPost, post));
      const item = isUnchanged ? lastItem : keepItem(lastItem, formatPost(post, context, translations));

      items.push(item);
      if (item !== lastItems[index - start]) changedFrom = Math.min(changedFrom, index);
    }

    const nextExpiry = getNextExpiry(start > 0 ? posts.slice(start) : posts);
    validUntil = isSameContext ? Math.min(validUntil, nextExpiry) : nextExpiry;
    last = source;

    return changedFrom;
  };

  return { items: items as readonly ChatItem[], update };
};

// From items to a timeline

const isAction = ({ type }: GroupChatPost) =>
  type === EPostType.GC_ACTION || type === EPostType.EVENT_ACTION || type === EPostType.FYI_ACTION;

/** For a line of the history before which nobody wrote anything. */
const asOpeningLine = weakMapMemoize((item: ActionItem): ActionItem => ({
  ...item,
  extraData: { ...item.extraData, isBeforeEarliestPost: true },
}));

/** What a timeline shows of the items from one place on. */
const selectItems = (
  posts: readonly GroupChatPost[],
  items: readonly ChatItem[],
  { includeActions, includeEvents, keepNullActions }: TimelineOptions,
  start: number,
): ChatItem[] => {
  const selected: ChatItem[] = [];
  let isAfterPost = start > 0;

  for (let index = start; index < posts.length; index += 1) {
    const post = posts[index]!;
    const item = items[index]!;
    const isNull = item.type === ChatItemType.NULL;

    if (isAction(post)) {
      if (!includeActions || (isNull && !keepNullActions)) continue;
      selected.push(isAfterPost || isNull ? item : asOpeningLine(item as ActionItem));
    } else if (!isNull && (includeEvents || post.type !== EPostType.EVENT)) {
      selected.push(item);
      isAfterPost = true;
    }
  }

  return selected;
};

/** Whether the item stands in every timeline as it is, and so parts what is before it from what follows. */
const isFixed = (post: GroupChatPost, { type }: ChatItem) =>
  !isAction(post) && type !== ChatItemType.PHOTO && type !== ChatItemType.EVENT && type !== ChatItemType.NULL;

const toPendingItem = weakMapMemoize(formatPendingMessage);

export type Timeline = (source: TimelineSource, options: TimelineOptions) => ChatItem[];

type View = { timeline: ChatItem[]; changedFrom: number };

/**
 * Builds the timeline of one chat time after time. It remembers what it built
 * last, so that a new post costs one new item, however long the chat is.
 */
export const createTimeline = (): Timeline => {
  const { items, update } = createItemList();
  const views = new Map<string, View>();

  return (source, options) => {
    const { posts, pendingMessages, chatId, selfUser } = source;
    const changedFrom = update(source);
    for (const view of views.values()) view.changedFrom = Math.min(view.changedFrom, changedFrom);

    const { includeActions, includeEvents, keepNullActions, groupPhotos } = options;
    const name = [includeActions, includeEvents, keepNullActions, groupPhotos].map(Boolean).join();
    const last = views.get(name);
    let start = last?.changedFrom ?? 0;
    while (start > 0 && !isFixed(posts[start - 1]!, items[start - 1]!)) start -= 1;

    const selected = [
      ...selectItems(posts, items, options, start),
      ...pendingMessages.map(message => toPendingItem(message, chatId, selfUser)),
    ];
    const rest = groupPhotos ? groupConsecutivePhotoPostsFromSameUser(selected) : selected;
    const kept = last && start > 0 ? last.timeline.lastIndexOf(items[start - 1]!) + 1 : 0;
    const timeline = last && kept > 0 ? last.timeline.slice(0, kept).concat(rest) : rest;

    const shown = last && isSameList(last.timeline, timeline) ? last.timeline : timeline;
    views.set(name, { timeline: shown, changedFrom: posts.length });

    return shown;
  };
};

/** The entries of a chat, from the oldest to the newest; messages on their way out come last. */
export const getGroupChatMessages = (source: TimelineSource, options: TimelineOptions = {}): ChatItem[] =>
  createTimeline()(source, options);
