import type { ChatItem } from './chatItems';

/** The rows of messages that have been sent, by the keys of their posts. */
const rows = new Map<string, string>();

/** Lets a post take over the row of its message: in a new row, a finger on it would lose its hold. */
export const keepRow = (messageId: number, postId: number) => {
  rows.set(`post-${postId}`, `pendingMessage-${messageId}`);
};

export const getRowKey = ({ key }: Pick<ChatItem, 'key'>): string => rows.get(key) ?? key;
