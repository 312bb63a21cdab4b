import { createStructuredSelector, weakMapMemoize } from 'reselect';

import type { GroupChatPost } from '../../types';
import { createTimeline, joinPages, type ChatItem, type Timeline, type TimelineSource } from '../model';
import type { RootState } from '../types';
import { appState } from './appState';
import { createSelector, createSelectorWeakMap, withLast } from './createSelector';
import { groupChats, itemMappings } from './groupChats';
import { pendingMessages } from './pendingMessages';
import { people } from './people';
import { selfUser } from './selfUser';

const noPosts: readonly GroupChatPost[] = [];
const noItems: ChatItem[] = [];

/** Each chat keeps its timeline from one change to the next; that of a chat which is gone goes with it. */
const timelineByChat = createSelector(
  [groupChats.data],
  withLast(
    new Map<number, Timeline>(),
    (chats: RootState['groupChats'], last) =>
      new Map(chats.map(({ id }) => [id, last.get(id) ?? createTimeline()])),
  ),
);

/** The pages that were loaded of a chat, and its recent posts, from the oldest to the newest. */
export const heldPosts = createSelectorWeakMap(
  [
    (state: RootState, chatId: number | undefined) =>
      appState.chatViewData(state, chatId)?.historicChatItems ?? noPosts,
    (state: RootState, chatId: number | undefined) =>
      groupChats.normalizedById(state, chatId)?.posts ?? noPosts,
  ],
  joinPages,
);

const timelineSource: (state: RootState, chatId: number) => TimelineSource = createStructuredSelector(
  {
    posts: heldPosts,
    chatId: (_: RootState, chatId: number) => chatId,
    defaultChatSubtype: (state: RootState, chatId: number) =>
      groupChats.normalizedById(state, chatId)?.defaultChatSubtype,
    pendingMessages: pendingMessages.byGroupChatId,
    translations: appState.postTranslationsForChat,
    selfUser: (state: RootState) => people.users(state)[selfUser.id(state)] ?? selfUser.data(state),
    maps: itemMappings,
  },
  createSelectorWeakMap,
);

const HOUR_MS = 60 * 60 * 1000;

const build = weakMapMemoize(
  (
    source: TimelineSource,
    timeline: Timeline,
    includeActions: boolean,
    includeEvents: boolean,
    groupPhotos: boolean,
    /** A tool runs out without any change of the store. */
    _hour: number,
  ) => timeline(source, { includeActions, includeEvents, groupPhotos }),
);

export const chatItemsById = (
  state: RootState,
  chatId: number | null | undefined,
  includeActions = true,
  includeEvents = true,
  groupPhotos = false,
): ChatItem[] => {
  const chat = groupChats.normalizedById(state, chatId);
  const timeline = chat && timelineByChat(state).get(chat.id);

  if (!chat || !timeline) return noItems;
  const hour = Math.floor(Date.now() / HOUR_MS);

  return build(timelineSource(state, chat.id), timeline, includeActions, includeEvents, groupPhotos, hour);
};
