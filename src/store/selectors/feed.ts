import { AppConstants } from '../../constants';
import type { CommunityFyi } from '../../types';
import { assembleFeed, groupBy, type ChatItem, type ResolvedChat } from '../model';
import type { RootState } from '../types';
import { availabilities } from './availabilities';
import { communityFyis } from './communityFyis';
import { createSelector, createSelectorWeakMap } from './createSelector';
import { groupChats } from './groupChats';
import { message } from './message';

const BUFFER_DAYS = AppConstants.RECENT_PAST_EVENTS_BUFFER_DAYS;

const eventsOf = (state: RootState, directoryId: number | undefined, isPast: boolean) =>
  (isPast ? availabilities.pastEvents : availabilities.upcoming)(
    state,
    directoryId ? [directoryId] : undefined,
    BUFFER_DAYS,
  );

const fyisOf = (state: RootState, directoryId: number | undefined, isPast: boolean) => {
  if (isPast) {
    return directoryId
      ? communityFyis.pastByDirectoryId(state, directoryId, BUFFER_DAYS)
      : communityFyis.past(state, BUFFER_DAYS);
  }

  return directoryId
    ? communityFyis.upcomingByDirectoryId(state, directoryId, false, BUFFER_DAYS)
    : communityFyis.upcoming(state, false, BUFFER_DAYS);
};

const copiesById = createSelector([communityFyis.data], fyis => {
  const groups = groupBy(fyis, ({ id, dedupeKey }) => dedupeKey || id);

  return new Map([...groups.values()].flatMap(copies => copies.map(({ id }) => [id, copies] as const)));
});

const noCopies: readonly CommunityFyi[] = [];

const copiesOf = (state: RootState, fyiId: number) => copiesById(state).get(fyiId) ?? noCopies;

const fyiIdsWithChat = createSelector(
  [communityFyis.data, copiesById, groupChats.map],
  (fyis, copies, chats) => {
    const hasPosts = ({ toolChat }: CommunityFyi) => !!chats[toolChat ?? 0]?.postCount;

    return fyis
      .filter(fyi =>
        fyi.dedupeScope && fyi.dedupeScope !== fyi.directory
          ? copies.get(fyi.id)?.some(hasPosts)
          : hasPosts(fyi),
      )
      .map(({ id }) => id);
  },
);

export type FyiChatActivity = {
  /** How many of the copies have a chat with posts. */
  activeChatsCount: number;
  /** Where the newest of these posts stands. */
  lastActiveChat?: ResolvedChat;
  lastMessage?: ChatItem;
};

const chatActivity = (state: RootState, fyiId: number): FyiChatActivity => {
  const chats = copiesOf(state, fyiId).flatMap(({ toolChat }) => {
    const chat = groupChats.byId(state, toolChat);
    return chat?.postCount ? chat : [];
  });
  const activity: FyiChatActivity = { activeChatsCount: chats.length };

  for (const chat of chats) {
    const newest = message.lastMessageByGroupChatId(state, chat.id);
    if (newest && newest.sentAt > (activity.lastMessage?.sentAt ?? '')) {
      activity.lastActiveChat = chat;
      activity.lastMessage = newest;
    }
  }

  return activity;
};

export const feed = {
  /** Of one directory or of all; what ended before yesterday is past. */
  items: createSelectorWeakMap([eventsOf, fyisOf], assembleFeed),
  /** An FYI with its copies in other communities, as stored. One without a key stands alone. */
  copiesOf,
  /** Those whose card has a footer. Any post makes this list anew, so compare it by its entries. */
  fyiIdsWithChat,
  /** Over all copies of the FYI. A new record each time, so compare it by its fields. */
  chatActivity,
};
