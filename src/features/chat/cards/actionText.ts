import type { ActionItem } from '../../../store/model';
import { GroupChatActionType } from '../../../types';

type Line = {
  item: ActionItem;
  /** The household that the action was about. */
  other?: string;
  /** The acting person, as far as that is known. */
  memberName?: string;
  isDirectMessage?: boolean;
};

/** Words one line of a chat's history; none when there is nothing to tell. */
export const getActionText = ({ item, other, memberName, isDirectMessage }: Line): string | undefined => {
  const { text, extraData } = item;
  if (text) return text;
  const actor = extraData.actionUser?.familyName;

  switch (extraData.actionType) {
    case GroupChatActionType.MEMBER_ADDED:
      if (!other) return undefined;
      return extraData.isBeforeEarliestPost
        ? `${other} were added`
        : `${other} were added and can see chat history`;
    case GroupChatActionType.MEMBER_REMOVED:
      return other && `${other} were removed`;
  }

  if (!actor) return undefined;

  switch (extraData.actionType) {
    case GroupChatActionType.CREATED:
      return `${memberName ? `${memberName} (${actor})` : actor} ${isDirectMessage ? 'started' : 'created'} this chat`;
    case GroupChatActionType.MEMBER_EXITED:
      return `${actor} left`;
    case GroupChatActionType.TOPIC_UPDATED:
      return `${actor} changed the topic`;
    case GroupChatActionType.MESSAGE_DELETED:
      return `${actor} deleted this message`;
    default:
      return undefined;
  }
};
