import { weakMapMemoize } from 'reselect';

import { EPostType } from '../../constants';
import { ChatItemType, type GroupChatPost, type PendingMessage } from '../../types';
import { ArrayUtil } from '../../utils';
import { formatPendingMessage, type ActionItem, type ChatItem } from './chatItems';
import { groupConsecutivePhotoPostsFromSameUser } from './photoRuns';
import { toPostItems, type PostItems, type PostSource } from './postItems';

export type TimelineSource = PostSource & { pendingMessages: readonly PendingMessage[] };

export type TimelineOptions = {
  includeActions?: boolean;
  includeEvents?: boolean;
  /** Keeps the history lines that draw nothing. */
  keepNullActions?: boolean;
  groupPhotos?: boolean;
};

const isAction = ({ type }: GroupChatPost) =>
  type === EPostType.GC_ACTION || type === EPostType.EVENT_ACTION || type === EPostType.FYI_ACTION;

/** For a line of the history before which nobody wrote anything. */
const asOpeningLine = weakMapMemoize((item: ActionItem): ActionItem => ({
  ...item,
  extraData: { ...item.extraData, isBeforeEarliestPost: true },
}));

/** What a timeline shows of the items from one place on. */
const selectItems = (
  { source: { posts }, items }: PostItems,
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
  !isAction(post) &&
  post.type !== EPostType.EVENT &&
  type !== ChatItemType.PHOTO &&
  type !== ChatItemType.NULL;

const toPendingItem = weakMapMemoize(formatPendingMessage);

/** A timeline, and the items that it was selected from. */
type View = { items: readonly ChatItem[]; timeline: ChatItem[] };

const noView: View = { items: [], timeline: [] };

/** Takes over the last timeline up to the last fixed item before a change, and builds the rest. */
const toView = (all: PostItems, pending: ChatItem[], options: TimelineOptions, last = noView): View => {
  const { source, items } = all;
  let start = ArrayUtil.commonStart(last.items, items);
  while (start > 0 && !isFixed(source.posts[start - 1]!, items[start - 1]!)) start -= 1;

  const kept = start > 0 ? last.timeline.lastIndexOf(items[start - 1]!) + 1 : 0;
  const selected = selectItems(all, options, start).concat(pending);
  const rest = options.groupPhotos ? groupConsecutivePhotoPostsFromSameUser(selected) : selected;
  const timeline = ArrayUtil.replaceFrom(last.timeline, kept, rest);

  return { items, timeline: ArrayUtil.isSame(last.timeline, timeline) ? last.timeline : timeline };
};

export type Timeline = (source: TimelineSource, options: TimelineOptions) => ChatItem[];

/**
 * Builds the timeline of one chat time after time. It remembers what it built
 * last, so that a new post costs one new item, however long the chat is.
 */
export const createTimeline = (): Timeline => {
  let items: PostItems | undefined;
  const viewByOptions = new Map<string, View>();

  return (source, options) => {
    const { pendingMessages, chatId, selfUser } = source;
    const { includeActions, includeEvents, keepNullActions, groupPhotos } = options;
    const name = [includeActions, includeEvents, keepNullActions, groupPhotos].map(Boolean).join();
    const pending = pendingMessages.map(message => toPendingItem(message, chatId, selfUser));

    items = toPostItems(source, items);
    const view = toView(items, pending, options, viewByOptions.get(name));
    viewByOptions.set(name, view);

    return view.timeline;
  };
};

/** The entries of a chat, from the oldest to the newest; messages on their way out come last. */
export const getGroupChatMessages = (source: TimelineSource, options: TimelineOptions = {}): ChatItem[] =>
  createTimeline()(source, options);
