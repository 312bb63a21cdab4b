import type { ChatItem } from './chatItems';

/** The rows of posts that were messages of this phone, by the keys of their items. */
const rows = new Map<string, string>();

/** Those of a file and of anything else. */
const keysOf = (postId: number) => [`${postId}`, `post-${postId}`];

/** Whether a message has become this post: the same words may have been sent twice. */
export const isClaimed = (postId: number): boolean => rows.has(`${postId}`);

/** Lets a post take over the row of its message: in a new row, a finger on it would lose its hold. */
export const keepRow = (messageId: number, postId: number) => {
  if (isClaimed(postId)) return;
  const row = `pendingMessage-${messageId}`;
  // The answer may name another post than the one that was taken for the message's: she has two phones.
  const isTaken = [...rows.values()].includes(row);
  for (const key of keysOf(postId)) rows.set(key, isTaken ? key : row);
};

export const getRowKey = ({ key }: Pick<ChatItem, 'key'>): string => rows.get(key) ?? key;
