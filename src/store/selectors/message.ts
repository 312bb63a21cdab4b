import { EReactionType } from '../../constants';
import { ChatItemType, ChatType } from '../../types';
import {
  formatReactionType,
  getMessagingUserProfile,
  getReactionInfo,
  isHistoryLine,
  PENDING_LEAD_MS,
  type ChatItem,
  type GroupChatReferenceItem,
  type ReactionItem,
  type ResolvedAvailability,
} from '../model';
import type { RootState } from '../types';
import { availabilities } from './availabilities';
import { careAsks, careOffers, careSwaps } from './careTools';
import { chatItemsById, heldPosts } from './chatItemsById';
import { createSelectorWeakMap } from './createSelector';
import { groupChats } from './groupChats';
import { selfUser } from './selfUser';

const getReactionItems = (availability: ResolvedAvailability, self: { id: number }): ReactionItem[] => {
  const reactions = availability.reactions ?? [];
  // Whoever joins after all is not told to have waved first.
  const latestAnswers = new Map(reactions.map(({ fromUser, type }) => [fromUser?.id, type]));

  return reactions.flatMap((reaction): ReactionItem[] => {
    const { id, type, fromUser, fromFamilyMember, isAuto, ts, comment } = reaction;
    const isOutdated =
      type === EReactionType.WAVE && latestAnswers.get(fromUser?.id) === EReactionType.FINGERS_CROSSED;
    if (!fromUser || isAuto || isOutdated) return [];
    const { name, photoUrl, photoText } = getMessagingUserProfile(reaction, availability, self);

    return [
      {
        id,
        key: `reaction-${id}`,
        type: ChatItemType.REACTION,
        sentAt: ts,
        sender: fromUser,
        senderFamilyMember: fromFamilyMember,
        label: null,
        extraData: {
          name,
          profilePhotoUrl: photoUrl,
          profilePhotoText: photoText,
          reaction: formatReactionType(type),
          infoType: formatReactionType(type),
          info: getReactionInfo(reaction),
          user: fromUser,
          familyMember: fromFamilyMember,
          comment,
        },
      },
    ];
  });
};

export const message = {
  heldPosts,
  /** Whether the device holds a chat back to its first post, as the chat's own count tells before any page does. */
  isHeldWhole: (state: RootState, chatId: number | undefined): boolean => {
    const { postCount = 0 } = groupChats.normalizedById(state, chatId) ?? {};

    return heldPosts(state, chatId).filter(post => !isHistoryLine(post)).length >= postCount;
  },
  /** A chat's timeline, from the oldest entry to the newest. */
  chatItemsById,
  lastMessageBySelfUser: (state: RootState, chatId: number | null | undefined): ChatItem | undefined => {
    const selfId = selfUser.id(state);

    return chatItemsById(state, chatId, false, true).findLast(({ sender }) => sender?.id === selfId);
  },
  /** What could not be sent stands last in its chat, and counts until somebody has written since. */
  lastMessageByGroupChatId: (state: RootState, chatId: number | null | undefined): ChatItem | undefined => {
    const items = chatItemsById(state, chatId, false, true);
    const last = items.at(-1);
    if (!last?.failedToSend) return last;

    const other = items.findLast(({ failedToSend }) => !failedToSend);
    const isSince = !!other && Date.parse(other.sentAt) > Date.parse(last.sentAt) - PENDING_LEAD_MS;

    return isSince ? other : last;
  },
  /** The answers to a get-together, as lines of its chat. */
  reactions: createSelectorWeakMap([availabilities.byId, selfUser.id], (availability, selfId) =>
    availability ? getReactionItems(availability, { id: selfId }) : [],
  ),
  /** The line that leads to the chat which a get-together was made in. */
  references: createSelectorWeakMap(
    [availabilities.byId, careAsks.mapByA10yId, careOffers.mapByA10yId, careSwaps.mapByA10yId],
    (availability, ...careTools): GroupChatReferenceItem[] => {
      if (!availability?.groupChat) return [];
      const { id, groupChat, createdTs = '', user } = availability;

      return [
        {
          id,
          key: `reference-${groupChat}`,
          type: ChatItemType.GROUP_CHAT_REFERENCE,
          sentAt: createdTs,
          extraData: {
            groupChat,
            toolCreatorId: user,
            parentId: careTools.find(tools => tools[id])?.[id]?.id,
            createdToolType: ChatType.EVENT,
          },
        },
      ];
    },
  ),
};
