import { EPostType } from '../../constants';
import type { GroupChatPost, PostTranslation } from '../../types';
import { ArrayUtil, ObjectUtil } from '../../utils';
import { formatPost, type ChatItem, type ItemContext, type PhotoItem } from './chatItems';
import { comparePosts } from './posts';

export type PostSource = ItemContext & {
  /** As `mergePosts` gives them: from the oldest to the newest, each once. */
  posts: readonly GroupChatPost[];
  translations: Readonly<Record<number, PostTranslation | undefined>>;
};

/** One item for each post of the source, in the same order. */
export type PostItems = {
  source: PostSource;
  items: readonly ChatItem[];
  /** When the next tool runs out, which changes its item. */
  validUntil: number;
};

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
const keepItem = (last: ChatItem, item: ChatItem): ChatItem => {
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

const messageTypes = new Set([
  EPostType.MESSAGE,
  EPostType.PHOTO,
  EPostType.VIDEO,
  EPostType.DOCUMENT,
  EPostType.EMAIL,
]);

/** Whether all posts that stayed the same still give the same items. */
const isSameSetting = ({ source: last, validUntil }: PostItems, source: PostSource) =>
  last.maps === source.maps &&
  last.selfUser === source.selfUser &&
  last.defaultChatSubtype === source.defaultChatSubtype &&
  last.translations === source.translations &&
  Date.now() <= validUntil;

/** The same for one message, whose item is made of its translation and of households, and of nothing else. */
const isSameMessage = (post: GroupChatPost, last: PostSource, source: PostSource) => {
  const isSameUser = (id: number) => last.maps.userMap[id] === source.maps.userMap[id];

  return (
    messageTypes.has(post.type) &&
    last.translations[post.id] === source.translations[post.id] &&
    isSameUser(post.fromUser) &&
    (post.emojiReactions ?? []).every(({ fromUser }) => isSameUser(fromUser))
  );
};

/**
 * A post of the same content keeps its last item, also when an answer brought the post
 * anew or somebody's record has changed: an item that is a new object is drawn anew.
 */
export const toPostItems = (source: PostSource, last?: PostItems): PostItems => {
  const { posts, translations } = source;
  const format = (post: GroupChatPost) => formatPost(post, source, translations);
  if (!last) return { source, items: posts.map(format), validUntil: getNextExpiry(posts) };

  const lastPosts = last.source.posts;
  const isSame = isSameSetting(last, source);
  const start = isSame ? ArrayUtil.commonStart(lastPosts, posts) : 0;
  const rest = posts.slice(start);
  let place = start;

  const restItems = rest.map(post => {
    // Both lists are in the same order, so an earlier copy of the post never lies behind.
    while (place < lastPosts.length && comparePosts(lastPosts[place]!, post) < 0) place += 1;
    const lastItem = last.items[place];
    if (!lastItem || lastPosts[place]?.id !== post.id) return format(post);

    const isUnchanged =
      (isSame || isSameMessage(post, last.source, source)) && ObjectUtil.isEqual(lastPosts[place], post);

    return isUnchanged ? lastItem : keepItem(lastItem, format(post));
  });

  return {
    source,
    items: ArrayUtil.replaceFrom(last.items, start, restItems),
    validUntil: Math.min(isSame ? last.validUntil : Infinity, getNextExpiry(rest)),
  };
};
