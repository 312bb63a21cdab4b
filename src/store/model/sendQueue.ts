import type { PendingMessage } from '../../types';

/** First in, first out. */
export class Queue<Entry> {
  private readonly entries: Entry[] = [];

  enqueue(entry: Entry): void {
    this.entries.push(entry);
  }

  dequeue(): Entry | undefined {
    return this.entries.shift();
  }

  first(): Entry | undefined {
    return this.entries[0];
  }

  isEmpty(): boolean {
    return this.entries.length === 0;
  }

  size(): number {
    return this.entries.length;
  }

  hasElement(isWanted: (entry: Entry) => boolean): Entry[] {
    return this.entries.filter(isWanted);
  }
}

/** One send that waits for its turn: the text with that id, or photos that were picked together. */
export type SendEntry = { id: number; pendingPosts?: readonly PendingMessage[] };

const queues = new Map<number, Queue<SendEntry>>();

/** Keeps the messages of a chat in the order in which they were sent. */
export const QueueManager = {
  getQueue(chatId: number): Queue<SendEntry> {
    const queue = queues.get(chatId) ?? new Queue<SendEntry>();
    queues.set(chatId, queue);

    return queue;
  },
};
