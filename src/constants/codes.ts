/**
 * The short codes exchanged with the backend, compared and sent exactly as
 * they stand, and the modes that only the app gives meaning to. This file
 * imports nothing, so that the record types may be written in its terms.
 */

// Codes exchanged with the backend

export enum EPostType {
  MESSAGE = 'M',
  PHOTO = 'P',
  VIDEO = 'V',
  EVENT = 'E',
  CARE_ASK = 'R',
  CARE_OFFER = 'O',
  CARE_SWAP = 'S',
  /** Carries `gcAction`. */
  GC_ACTION = 'GA',
  /** Carries `eventAction`. */
  EVENT_ACTION = 'EA',
  /** Carries `fyiAction`. */
  FYI_ACTION = 'FA',
  FYI = 'F',
  DOCUMENT = 'D',
  EMAIL = 'EM',
}

export enum EPostUpdateListQueryMode {
  ALL_NEW_ACTIVITY = 'all_new_activity',
  UPDATES_ONLY = 'updates_only',
}

/** The destination folder of an upload, alone or followed by "/" and a sub-folder. */
export enum EUploadToDirectory {
  AVAILABILITY = 'availability',
  CORVANE_USER = 'profile',
  FAMILY_MEMBER = 'family_member',
  POSTS = 'posts',
  DIRECTORY = 'directory_snapshots',
  DIRECTORY_PROFILE = 'directory_profile',
}

export enum FamilyMemberType {
  ADULT = 'A',
  CHILD = 'C',
}

export enum EDataSource {
  ADMIN = 'A',
  TYPEFORM = 'T',
  CSV_IMPORT = 'C',
  INVITE = 'I',
  SPLIT_HOUSEHOLDS = 'S',
  UNKNOWN = 'U',
  WHATSAPP_STYLE_LINK = 'W',
}

export enum EDirectoryType {
  UNKNOWN = 'U',
  FRIEND = 'F',
  PRESCHOOL = 'P',
  ELEMENTARY = 'E',
  TEAM = 'T',
  ALUMNI = 'O',
  STAFF_ONLY = 'S',
  ADMIN_ONLY = 'A',
}

export enum EDirectoryRole {
  PARENT_LEADER = 'P',
  STAFF_TERMINAL = 'S',
  STAFF_ROOT = 'R',
  AI_BUDDY = 'RP',
  /** Held on the root's admin-only child, not on the root itself. */
  ADMIN_ROOT = 'AR',
}

export enum EDirectoryStatus {
  PRE_CONSTRUCTION = 'P',
  UNDER_CONSTRUCTION = 'U',
  LIVE = 'L',
  DORMANT = 'D',
  NOT_RENEWED = 'N',
  INACTIVE = 'I',
  TRANSITIONED = 'R',
  GRADUATED = 'G',
  EXTINCT = 'X',
  TEST_ONLY = 'T',
}

export enum EDirectoryCreatorType {
  NOT_APPLICABLE = 'N',
  SCHOOL = 'S',
  PTA = 'P',
  ROOM_PARENT = 'R',
}

export enum EDirectorySourceType {
  UNKNOWN = 'U',
  TYPEFORM_SELF_FORMING = 'T',
  PARENT_REFERRAL = 'P',
  SCHOOL_ADMIN_REFERRAL = 'S',
  PTA_REFERRAL = 'A',
  PARENT_AMBASSADOR_REFERRAL = 'B',
  SOCIAL_MEDIA = 'M',
  CONFERENCE = 'C',
  /** Created from the main app. */
  APP_SELF_FORMING = 'ASF',
  /** Created during onboarding. */
  NEW_USER_SELF_FORMING = 'NSF',
}

export enum EIrlSubType {
  FAMILY_GATHERING = 'F',
  CHILD_ONLY = 'C',
}

export enum EReactionType {
  /** Joining. */
  FINGERS_CROSSED = 'F',
  /** Not joining. */
  WAVE = 'W',
}

export enum EWhereType {
  FOOTLOOSE = 'F',
  HOME = 'H',
  AT_YOUR_HOME = 'Y',
  OUTSIDE = 'O',
}

/** The part of a day; travels as a number. */
export enum EWhenType {
  MORNING = 1,
  LUNCH = 2,
  AFTERNOON = 3,
  DINNER = 4,
}

export enum CareSwapSlotType {
  /** Care needed. */
  REQUEST = 'R',
  /** Care offered. */
  OFFER = 'O',
}

export enum EFYISourceType {
  EMAIL = 'E',
  ADMIN_GENERATED = 'AG',
  USER_GENERATED = 'UG',
  FROM_DRAFT = 'D',
  CSV_IMPORT = 'C',
  GOOGLE_CALENDAR = 'GC',
  GOOGLE_CALENDAR_DELINKED = 'GD',
  ICAL = 'I',
  ICAL_DELINKED = 'ID',
}

export enum EAutoReviewReason {
  DUPE_OF_OLDER_PUBLISHED = 'O',
  DUPE_OF_NEWER_DRAFT = 'N',
  STALE_AT_EXTRACTION_TIME = 'S',
}

export enum NewsletterContentType {
  ATTACHMENT = 'A',
  EMAIL_BODY = 'B',
  RAW_EMAIL_BODY = 'R',
}

// Modes and names of the app's own

/** The kind tag that the app puts on a tool record (`toolType`). */
export enum EToolType {
  EVENT = 'a10y',
  CARE_ASK = 'care-ask',
  CARE_OFFER = 'care-offer',
  CARE_SWAP = 'care-swap',
  FYI = 'community-fyi',
}

export enum SwapType {
  CARE_ASK = 1,
  CARE_OFFER = 2,
  CARE_SWAP = 3,
}

/** The sort weight of an invitee's answer. */
export enum EReactionTypePrecedence {
  WAVE = 0,
  NO_REACTION = 1,
  FINGERS_CROSSED = 2,
}

export enum EOpenToResponseType {
  JOINED = 'joined',
  DECLINED = 'declined',
  NO_RESPONDED = 'no_responded',
}

export enum FeedDirectoryPill {
  EVENTS_ONLY = 'Events',
  FYIS = 'Community FYIs',
}

/** The ids of entries that stand beside real communities in a picker. */
export enum EAdditionalDirectoryIDs {
  ALL_GROUPS = -1,
  ALL_ACTIVE_CHATS = -2,
  ALL_ARCHIVED_CHATS = -4,
  /** Has no entry: keys the unread chats that belong to no community. */
  UNASSIGNED_DIRECTORY = -5,
  COMMUNITY_WIDE_CHATS = -6,
  GROUP_CHATS_AND_DMS = -7,
}

export enum SpecialInviteTileIDs {
  FRIEND_INVITE = -1,
  ILLUSTRATION_1 = -2,
  ILLUSTRATION_2 = -3,
}

/** The tags of the display mini-markup. */
export enum EHTMLTag {
  BOLD = 'b',
  /** An untagged run. */
  PLAIN = 'plaintext',
  HIGHLIGHTED = 'h',
  UNDERLINED = 'u',
  MUTED = 'm',
  ANCHOR = 'a',
  PARAGRAPH = 'p',
  ITALICS = 'i',
}

export enum EHTMLSelClosingFormatTag {
  LINE_BREAK = 'br',
}

export enum EProtocol {
  http = 'http',
  https = 'https',
  mailto = 'mailto',
}

/** The level of a crash report. */
export enum EExceptionSeverity {
  Fatal = 'fatal',
  Error = 'error',
  Warning = 'warning',
  Log = 'log',
  Info = 'info',
  Debug = 'debug',
}

export const EDirectoryCreatorTypeRepr = {
  [EDirectoryCreatorType.SCHOOL]: 'school',
  [EDirectoryCreatorType.PTA]: 'PTA',
  [EDirectoryCreatorType.ROOM_PARENT]: 'room parent',
} as const;

export enum ECheckBoxStatus {
  BAR = 'bar',
  FILLED = 'filled',
  NO_FILLED = 'no_filled',
}

export enum EDirection {
  DOWN = 'down',
  LEFT = 'left',
  RIGHT = 'right',
  UP = 'up',
}

export enum EScreenLayoutMode {
  USE_SAFE_AREA_VIEW = 'use_safe_area_view',
  USE_NO_VIEW = 'use_no_view',
}

export enum EInstanceTypes {
  FUNCTION = 'function',
  NUMBER = 'number',
  NULL = 'null',
  OBJECT = 'object',
  STRING = 'string',
  UNDEFINED = 'undefined',
}

// Names that nothing reads yet

export enum EApiState {
  PROGRESS = 'PROGRESS',
  SUCCESS = 'SUCCESS',
  FAILURE = 'FAILURE',
}

export enum EAvailabilityTemplateType {
  DEFAULT = 'default',
  MORE = 'more',
}

export enum EFlowType {
  WITH_KID = 'width_kid',
  WITH_FAMILY = 'with_family',
  SPECIFIC_TIME = 'specific_time',
  SPECIFIC_TIME_FOR_FAMILY = 'specific_time_for_family',
  ACTIVITY = 'activity',
  FROM_HOME_SCREEN = 'from_home_screen',
  PARENT_DATE = 'parent_date',
  SPECIFIC_TIME_FOR_PARENT_DATE = 'specific_time_for_parent_date',
  EDIT = 'edit',
}

export enum EOverrideType {
  ADD = 1,
  DELETE = 2,
}
