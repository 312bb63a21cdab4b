import { EPostType } from '../../constants';
import {
  ChatType,
  DefaultChatSubtype,
  GroupChatMuteType,
  type GroupChat,
  type GroupChatPost,
} from '../../types';
import { indexById, ObjectUtil } from '../../utils';
import {
  denormalizeGroupChat,
  getOtherUserForGCDM,
  getParentTools,
  type ItemMaps,
  type ResolvedChat,
  type ResolvedPost,
} from '../model';
import type { RootState } from '../types';
import { availabilities } from './availabilities';
import { careAsks, careOffers, careSwaps } from './careTools';
import { communityFyis } from './communityFyis';
import { createListSelector, createSelector, createSelectorWeakMap } from './createSelector';
import { keepResolved } from './keepResolved';
import { people } from './people';
import { selfUser } from './selfUser';
import { userFlags } from './userFlags';

type Id = number | null | undefined;

/** Everything that chats and their items refer to. */
export const itemMappings = createSelector(
  [people.users, availabilities.mapById, careAsks.map, careOffers.map, careSwaps.map, communityFyis.map],
  (userMap, a10yMap, careAskMap, careOfferMap, careSwapMap, fyiMap): ItemMaps => ({
    userMap,
    a10yMap,
    careAskMap,
    careOfferMap,
    careSwapMap,
    fyiMap,
  }),
);

const data = (state: RootState) => state.groupChats;

const knownTypes = new Set<string>(Object.values(ChatType));

/** Without the assistant's chats while it is switched off, and without kinds that this version does not know. */
const visible = createSelector(
  [data, userFlags.enableNewsletterFyis, userFlags.enableNewsletterSummaries],
  (chats, hasFyis, hasSummaries) =>
    chats.filter(
      ({ type, defaultChatSubtype }) =>
        knownTypes.has(type) &&
        (hasFyis || defaultChatSubtype !== DefaultChatSubtype.NEWSLETTER_FYI) &&
        (hasSummaries || defaultChatSubtype !== DefaultChatSubtype.NEWSLETTER_SUMMARY),
    ),
);

const normalizedMap = createSelector([visible], indexById);

const resolve = keepResolved(denormalizeGroupChat);

export const byListPlace = ObjectUtil.compare<ResolvedChat>('-membership.chatListSortKey');

/** A direct message is opened by its other family: once that has deleted its account, nothing leads there. */
const canBeOpened = (chat: ResolvedChat, selfId: number) =>
  chat.type !== ChatType.GCDM || !!getOtherUserForGCDM(chat, selfId);

const resolved = createListSelector(
  [visible, people.communities, itemMappings, selfUser.id],
  (chats, directoryMap, maps, selfId) =>
    chats
      .map(chat => resolve(chat, directoryMap, maps.userMap, getParentTools(chat, maps), maps.a10yMap))
      .filter(chat => canBeOpened(chat, selfId))
      .sort(byListPlace),
);

const map = createSelector([resolved], indexById);

const byId = (state: RootState, chatId: Id): ResolvedChat | null => map(state)[chatId ?? 0] ?? null;

type Flags = [
  onlyDefault?: boolean,
  includeInactive?: boolean,
  includeArchived?: boolean,
  onlyUnmuted?: boolean,
];

const flagAt =
  (position: number) =>
  (_: RootState, ...flags: Flags) =>
    !!flags[position];

const allChats = createSelectorWeakMap(
  [resolved, flagAt(0), flagAt(1), flagAt(2), flagAt(3)],
  (chats, onlyDefault, includeInactive, includeArchived, onlyUnmuted) =>
    chats.filter(
      ({ type, isActive, membership }) =>
        (!onlyDefault || type === ChatType.DEFAULT) &&
        (includeInactive || isActive) &&
        (includeArchived || !membership?.archived) &&
        (!onlyUnmuted || membership?.muting === GroupChatMuteType.NONE),
    ),
);

const chatsByDirectoryId = createSelectorWeakMap(
  [
    (state: RootState, _directoryId?: Id, onlyDefault?: boolean) => allChats(state, onlyDefault),
    (_: RootState, directoryId?: Id) => directoryId,
  ],
  (chats, directoryId) =>
    directoryId
      ? chats.filter(
          ({ type, inferredDirectories }) =>
            type !== ChatType.GCDM && inferredDirectories.some(({ id }) => id === directoryId),
        )
      : chats,
);

const activeChats = (state: RootState) => allChats(state);

const directMessages = createSelector([activeChats], chats =>
  chats.filter(({ type }) => type === ChatType.GCDM),
);

const dmMapByOtherUserId = createSelector(
  [directMessages, selfUser.id],
  (chats, selfId): Readonly<Record<number, ResolvedChat | undefined>> =>
    Object.fromEntries(
      chats.flatMap(chat => {
        const other = getOtherUserForGCDM(chat, selfId);
        return other ? [[other.id, chat]] : [];
      }),
    ),
);

const reviewChannel = (state: RootState, directoryId: Id): GroupChat | undefined =>
  visible(state).find(
    ({ directory, defaultChatSubtype }) =>
      !!directoryId && directory === directoryId && defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI,
  );

export const groupChats = {
  data,
  normalizedById: (state: RootState, chatId: Id): GroupChat | null =>
    normalizedMap(state)[chatId ?? 0] ?? null,
  /** The first in the list first. */
  allChats,
  map,
  /** Also finds inactive and archived chats. */
  byId,
  postById: (state: RootState, chatId: Id, postId: number): ResolvedPost | undefined =>
    byId(state, chatId)?.posts.find(({ id }) => id === postId),
  chatsByDirectoryId,
  /** The chat that everybody of the community is in. */
  directoryChatById: (state: RootState, directoryId: Id): ResolvedChat | null =>
    chatsByDirectoryId(state, directoryId, true).find(
      ({ defaultChatSubtype }) => defaultChatSubtype === DefaultChatSubtype.COMMUNITY,
    ) ?? null,
  directMessages,
  dmMapByOtherUserId,
  dmByOtherUserId: (state: RootState, userId: Id): ResolvedChat | null =>
    dmMapByOtherUserId(state)[userId ?? 0] ?? null,
  archived: createSelector([(state: RootState) => allChats(state, false, false, true)], chats =>
    chats.filter(({ membership }) => membership?.archived),
  ),
  isReviewChannel: (state: RootState, chatId: Id): boolean =>
    byId(state, chatId)?.defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI,
  reviewChannel,
  reviewChannelEmailPostForBatch: (
    state: RootState,
    directoryId: Id,
    emailId: Id,
  ): GroupChatPost | undefined =>
    reviewChannel(state, directoryId)?.posts.find(
      ({ type, email }) => type === EPostType.EMAIL && !!email && email === emailId,
    ),
};
