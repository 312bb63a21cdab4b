import { AppConstants } from '../../constants';
import type { CommunityFyi } from '../../types';
import { assembleFeed, type ChatItem, type ResolvedChat } from '../model';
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

type DedupeKey = CommunityFyi['dedupeKey'];

const alone = createSelectorWeakMap(
  [communityFyis.data, (_: RootState, fyiId: number) => fyiId],
  (fyis, fyiId) => fyis.filter(({ id }) => id === fyiId),
);

const copiesOf = (state: RootState, dedupeKey: DedupeKey, fyiId: number): readonly CommunityFyi[] =>
  dedupeKey ? communityFyis.byDedupeKey(state, dedupeKey) : alone(state, fyiId);

const fyiIdsWithChat = createSelector([communityFyis.data, groupChats.map], (fyis, chats) => {
  const hasPosts = ({ toolChat }: CommunityFyi) => !!chats[toolChat ?? 0]?.postCount;
  const keysWithPosts = new Set(fyis.filter(hasPosts).map(({ dedupeKey }) => dedupeKey));
  const hasCopyWithPosts = ({ dedupeKey, dedupeScope, directory }: CommunityFyi) =>
    !!dedupeKey && !!dedupeScope && dedupeScope !== directory && keysWithPosts.has(dedupeKey);

  return fyis.filter(fyi => hasPosts(fyi) || hasCopyWithPosts(fyi)).map(({ id }) => id);
});

type FyiChatActivity = {
  /** How many of the copies have a chat with posts. */
  activeChatsCount: number;
  /** Where the newest of these posts stands. */
  lastActiveChat?: ResolvedChat;
  lastMessage?: ChatItem;
};

const chatActivity = (state: RootState, dedupeKey: DedupeKey, fyiId: number): FyiChatActivity => {
  const chats = copiesOf(state, dedupeKey, fyiId).flatMap(({ toolChat }) => {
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
