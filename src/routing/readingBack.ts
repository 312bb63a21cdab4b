import { Toast } from '../utils';

type Reader = { comeDown: () => void; firstNews?: object };

const readers = new Map<string, Reader>();

/** The open chats, by their keys, in which the parent has gone back from the newest post and sees nothing come in. */
export const readingBack = {
  /** Lasts until the returned function is called. */
  begin: (chat: string, comeDown: () => void) => {
    const reader: Reader = { comeDown };
    readers.set(chat, reader);

    return () => {
      if (readers.get(chat) === reader) readers.delete(chat);
      Toast.dropSeen();
    };
  },

  /** Whether this is the first that was asked about since then: one alert tells that something stands below. */
  isFirstNews: (chat: string, news: object): boolean => {
    const reader = readers.get(chat);

    return !!reader && (reader.firstNews ??= news) === news;
  },

  end: (chat: string): void => readers.get(chat)?.comeDown(),
};
