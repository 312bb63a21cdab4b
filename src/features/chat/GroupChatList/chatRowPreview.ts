import { EToolType } from '../../../constants';
import {
  getChatRowMessage,
  getReactionInfo,
  type ChatItem,
  type GroupChatPreview,
  type ResolvedChat,
} from '../../../store/model';
import { ChatItemType, type KnownUser } from '../../../types';
import { ObjectUtil, TextUtil } from '../../../utils';

/** The newest thing that happened in a chat: who, and what. */
export type ChatRowPreview = {
  /** Absent when nobody has written yet, or the household is not known. */
  sender?: string;
  isOwn: boolean;
  /** May carry the display markup. */
  text: string;
};

type Self = { id: number; memberId?: number };

const memberName = (user: KnownUser | null | undefined, memberId: number | null | undefined) =>
  memberId ? user?.familyMembers?.find(({ id }) => id === memberId)?.name : undefined;

const getAnswerPreview = (
  { parentToolObject: tool }: ResolvedChat,
  lastItem: ChatItem | undefined,
  self: Self,
): ChatRowPreview | undefined => {
  const answers = (tool?.toolType === EToolType.EVENT && tool.reactions) || [];
  const answer = [...answers].sort(ObjectUtil.compare('-ts'))[0];
  if (!answer || (lastItem && answer.ts < lastItem.sentAt)) return undefined;
  const { fromUser, fromFamilyMember } = answer;
  const isOwn = fromUser?.id === self.id;
  const firstName = isOwn ? undefined : memberName(fromUser, fromFamilyMember);

  return {
    sender: isOwn ? 'You' : firstName || fromUser?.familyName,
    isOwn,
    text: getReactionInfo(answer, !!firstName),
  };
};

/** "You" is the adult who holds this phone; the other one of the household is called by name. */
const isSelfOfHousehold = (memberId: number | null | undefined, self: Self) =>
  !memberId || !self.memberId || memberId === self.memberId;

const getSenderName = ({ sender, senderFamilyMember }: ChatItem, self: Self) => {
  const isSelf = sender?.id === self.id && isSelfOfHousehold(senderFamilyMember, self);

  return isSelf ? 'You' : memberName(sender, senderFamilyMember) || sender?.familyName;
};

/** More than the two lines of a row hold. */
const LONGEST_PREVIEW = 300;

/** What a family typed shows as typed. */
const getLabel = ({ type, label }: ChatItem) =>
  label && type === ChatItemType.TEXT
    ? TextUtil.escapeMarkup(TextUtil.beginningOf(label, LONGEST_PREVIEW).replace(/\s+/g, ' '))
    : label;

export const getChatRowPreview = (
  chat: ResolvedChat,
  { isEntireGroupChat, isInstigator }: Pick<GroupChatPreview, 'isEntireGroupChat' | 'isInstigator'>,
  lastItem: ChatItem | undefined,
  self: Self,
): ChatRowPreview => {
  const answer = getAnswerPreview(chat, lastItem, self);
  if (answer) return answer;
  const name = lastItem && getSenderName(lastItem, self);

  return {
    sender: name && `${name}:`,
    isOwn: lastItem?.sender?.id === self.id,
    text: getChatRowMessage({
      label: lastItem && getLabel(lastItem),
      type: chat.type,
      isEveryoneChat: isEntireGroupChat,
      isCreatedByMe: isInstigator && isSelfOfHousehold(chat.creatorFamilyMember, self),
      creatorFamilyName: chat.creator?.familyName,
      creatorMemberName: memberName(chat.creator, chat.creatorFamilyMember),
      directoryName: chat.directory?.name ?? '',
    }),
  };
};
