export enum ChatType {
  GCDM = 'GCDM',
  DEFAULT = 'D',
  EVENT = 'E',
  CARE_ASK = 'R',
  CARE_OFFER = 'O',
  CARE_SWAP = 'S',
  FYI = 'F',
}

export enum DefaultChatSubtype {
  FREEFORM = 'F',
  COMMUNITY = 'C',
  ANNOUNCEMENTS = 'A',
  BUY_NOTHING = 'BN',
  NEWSLETTER_SUMMARY = 'NS',
  /** The chat in which the assistant's FYI drafts are reviewed. */
  NEWSLETTER_FYI = 'NF',
  OPT_OUT_COMMUNITY_CHAT = 'OC',
}

export enum GroupChatMuteType {
  NONE = 'N',
  EIGHT_HOURS = '8',
  ONE_WEEK = 'W',
  ALWAYS = 'A',
}

export enum GroupChatActionType {
  CREATED = 'CREATED',
  TOPIC_UPDATED = 'TOPIC_UPDATED',
  MEMBER_ADDED = 'MEMBER_ADDED',
  MEMBER_REMOVED = 'MEMBER_REMOVED',
  MEMBER_EXITED = 'MEMBER_EXITED',
  CARE_SWAP_FULFILLED = 'CARE_SWAP_FULFILLED',
  GENERIC = 'GENERIC',
  MESSAGE_DELETED = 'MESSAGE_DELETED',
}

/** The kind of one timeline entry; picks the card that draws it. */
export enum ChatItemType {
  TEXT = 'text',
  ADMIN_TEXT = 'admin-text',
  PHOTO = 'photo',
  VIDEO = 'video',
  MULTI_PHOTO = 'multi-photo',
  ACTION = 'action',
  EVENT = 'event',
  GROUP_CHAT_REFERENCE = 'group-chat-reference',
  LOADING = 'loading',
  REACTION = 'reaction',
  HISTORY = 'history',
  AVAILABILITY_POST = 'post',
  AVAILABILITY_ACTION = 'availability-post',
  FYI_ACTION = 'fyi-action',
  CARE_ASK = 'care-ask',
  CARE_OFFER = 'care-offer',
  SWAP = 'swap',
  NULL = 'null',
  CARE_GIFT = 'care-gift',
  NUX = 'nux',
  FYI = 'fyi',
  DOCUMENT = 'document',
  EMAIL = 'email',
  BOX = 'box',
}

/**
 * The noun for a chat in texts shown to people, by its `ChatType` code. The
 * chat of a community FYI has none of its own and reads as a group chat.
 */
export const ChatTypeLabel: Readonly<Record<ChatType, string>> = {
  [ChatType.GCDM]: 'DM',
  [ChatType.DEFAULT]: 'group chat',
  [ChatType.EVENT]: 'event',
  [ChatType.CARE_ASK]: 'care ask',
  [ChatType.CARE_OFFER]: 'care offer',
  [ChatType.CARE_SWAP]: 'care swap',
  [ChatType.FYI]: 'group chat',
};

export enum EFilterType {
  ALL_PAST_ACTIVITY = -2,
  EVENTS = 1,
  FYIS = 2,
}

export enum ENewsletterEmailSourceType {
  EMAIL = 'E',
  USER_POST = 'U',
}

/** How a household came into the system. */
export enum EUserDataSource {
  ADMIN = 'A',
  TYPEFORM = 'T',
  CSV_IMPORT = 'C',
  INVITE = 'I',
  SPLIT_HOUSEHOLDS = 'S',
  UNKNOWN = 'U',
  WHATSAPP_STYLE_LINK = 'W',
  NEW_DIRECTORY_CREATION = 'N',
}
