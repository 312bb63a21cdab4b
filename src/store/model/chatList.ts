import dayjs from 'dayjs';

import { EToolType, TimeFormat } from '../../constants';
import { Theme } from '../../theme';
import {
  ChatType,
  DefaultChatSubtype,
  type Directory,
  type KnownUser,
  type PseudoDirectory,
} from '../../types';
import { ArrayUtil, ObjectUtil, TextUtil } from '../../utils';
import { getPhotosAndInitials } from './friendships';
import type { ResolvedChat } from './groupChats';

type Face = ReturnType<typeof getPhotosAndInitials>[number];
/** One of the shared icons, by its name. */
type IconFace = {
  icon: 'CalendarFilled' | 'Fyi' | 'Gift' | 'HeartHandshake' | 'Review' | 'Sos';
  iconProps?: { stroke?: string; strokeWidth?: number };
};

/** What a row of the chat list shows. */
export type GroupChatPreview = {
  avatars: (Face | IconFace)[];
  title?: string | null;
  /** For a row whose chat has no place in the list yet. */
  createdTs?: string | null;
  isInstigator: boolean;
  /** The community's name below the title. */
  directoryName?: string;
  /** The tool that the chat is about is gone. */
  isExpired: boolean;
  /** The chat presents itself as a thread with everyone of its community. */
  isEntireGroupChat: boolean;
};

type Filter = Directory | PseudoDirectory | null | undefined;
type Looks = Pick<GroupChatPreview, 'avatars' | 'title' | 'directoryName'>;

const CREATOR_PLACE = 3;

/** The members, with the creator where a pile of faces shows them. */
export const getChatMembers = ({ memberships, creator }: Pick<ResolvedChat, 'memberships' | 'creator'>) =>
  ArrayUtil.rearrange(
    memberships.flatMap(({ user }) => user ?? []).sort(ObjectUtil.compare('familyName')),
    ({ id }) => id === creator?.id,
    CREATOR_PLACE,
  );

const getLooks = (chat: ResolvedChat, filter: Filter): Looks => {
  const { parentToolObject: tool, inferredDirectories } = chat;
  // Under a real community every row would repeat its name.
  const isAcrossCommunities = !!filter && filter.id < 0;
  const care = (icon: IconFace['icon'], title: string): Looks => ({
    avatars: [{ icon }],
    title,
    directoryName: isAcrossCommunities ? inferredDirectories[0]?.name : undefined,
  });

  switch (chat.type) {
    case ChatType.EVENT:
      return {
        avatars: [
          {
            icon: 'CalendarFilled',
            iconProps: { stroke: Theme.palette.color.lightOrange, strokeWidth: 2 },
          },
        ],
        title: tool?.toolType === EToolType.EVENT ? tool.description : undefined,
      };
    case ChatType.CARE_ASK:
      return care('Sos', 'Care Ask');
    case ChatType.CARE_OFFER:
      return care('Gift', 'Care Offer');
    case ChatType.CARE_SWAP:
      return care('HeartHandshake', 'Care Swap');
    case ChatType.FYI: {
      const fyi = tool?.toolType === EToolType.FYI ? tool : undefined;
      return {
        avatars: [
          {
            icon: 'Fyi',
            iconProps: { stroke: Theme.palette.color.darkBrown, strokeWidth: Theme.spacing(0.25) },
          },
        ],
        title: fyi?.title,
        directoryName: isAcrossCommunities ? fyi?.directory?.name : undefined,
      };
    }
    default:
      return {
        avatars:
          chat.defaultChatSubtype === DefaultChatSubtype.NEWSLETTER_FYI
            ? [{ icon: 'Review' }]
            : getPhotosAndInitials(getChatMembers(chat)),
        title: chat.topic,
        directoryName: chat.directory?.name ?? '',
      };
  }
};

export const getGroupChatPreview = (
  chat: ResolvedChat,
  selfId: number,
  filter?: Filter,
): GroupChatPreview => {
  const isToolChat = chat.type !== ChatType.DEFAULT && chat.type !== ChatType.GCDM;

  return {
    ...getLooks(chat, filter),
    createdTs: chat.membership?.joinedTs,
    isInstigator: chat.creator?.id === selfId,
    isExpired: isToolChat && !chat.parentToolObject,
    isEntireGroupChat: !isToolChat && !!chat.isExplicitEveryoneChat,
  };
};

type ReadState = Pick<ResolvedChat, 'posts' | 'membership'>;

/** When the newest post was written that the household has not read. Its own are read. */
export const getUnreadTs = ({ posts, membership }: ReadState, selfId: number): string | undefined => {
  // Posts that were merged in on the device may stand anywhere, so the newest is searched for.
  let newest = membership?.lastReadTs ?? '';
  let unread: string | undefined;
  for (const { isNews, fromUser, createdTs } of posts) {
    if (isNews && fromUser?.id !== selfId && createdTs > newest) newest = unread = createdTs;
  }

  return unread;
};

/** Whether all that was written in the chat, by whichever family, is from that instant or before. */
export const isSilentSince = ({ posts }: Pick<ResolvedChat, 'posts'>, limit: string): boolean =>
  posts.every(({ isNews, createdTs }) => !isNews || createdTs <= limit);

export const isChatUnread = (chat: ReadState, selfId: number): boolean => !!getUnreadTs(chat, selfId);

/** `today` is any time of today. */
export const getChatRowDateText = (time: string, today: number): string => {
  const date = dayjs(time);

  if (date.isSame(today, 'day')) return date.format(TimeFormat.CLIENT);
  if (date.isSame(dayjs(today).subtract(1, 'day'), 'day')) return 'Yesterday';
  return date.format(dayjs().diff(date, 'day') < 7 ? 'ddd' : 'MM/DD/YY');
};

const chatNouns: Record<ChatType, string> = {
  [ChatType.GCDM]: 'chat',
  [ChatType.DEFAULT]: 'chat',
  [ChatType.EVENT]: 'event',
  [ChatType.CARE_ASK]: 'care ask',
  [ChatType.CARE_OFFER]: 'care offer',
  [ChatType.CARE_SWAP]: 'care swap',
  [ChatType.FYI]: 'fyi',
};

/** The line below a row's title, in markup; a chat without posts tells who created it, if anybody did. */
export const getChatRowMessage = ({
  label,
  type,
  isEveryoneChat,
  isCreatedByMe,
  creatorFamilyName,
  creatorMemberName,
  directoryName,
}: {
  /** Of the newest item. */
  label?: string | null;
  type: ChatType;
  isEveryoneChat: boolean;
  isCreatedByMe: boolean;
  creatorFamilyName?: string;
  creatorMemberName?: string;
  directoryName: string;
}): string => {
  if (label) return label;
  if (isEveryoneChat) return `This is a thread with everyone in ${TextUtil.escapeMarkup(directoryName)}`;
  const creator = isCreatedByMe ? 'You' : creatorMemberName || creatorFamilyName || '';

  return creator && `${TextUtil.escapeMarkup(creator)} created this ${chatNouns[type]}`;
};

export const getOtherUserForGCDM = (
  { memberships }: Pick<ResolvedChat, 'memberships'>,
  selfId: number,
): KnownUser | undefined => memberships.find(({ user }) => user && user.id !== selfId)?.user;

export const getDMChatRowTitle = (
  chat: Pick<ResolvedChat, 'memberships'>,
  self: { id: number },
): string | undefined => getOtherUserForGCDM(chat, self.id)?.familyName;

type Audience = Pick<ResolvedChat, 'type' | 'isImplicitEveryoneChat' | 'isExplicitEveryoneChat'>;

export const isCommunityWideChat = ({
  type,
  isImplicitEveryoneChat,
  isExplicitEveryoneChat,
}: Audience): boolean => !!isImplicitEveryoneChat || !!isExplicitEveryoneChat || type === ChatType.FYI;

export const isNonCommunityWideOrDM = (chat: Audience): boolean =>
  chat.type === ChatType.GCDM || !isCommunityWideChat(chat);

export const isAdminDM = (
  { type, memberships }: Pick<ResolvedChat, 'type' | 'memberships'>,
  adminIds: readonly (number | undefined)[],
): boolean => type === ChatType.GCDM && memberships.some(({ user }) => user && adminIds.includes(user.id));
