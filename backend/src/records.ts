/** The app's own records and codes, so that the two sides cannot drift apart. */
import type { User } from '../../src/types/records';

export type * from '../../src/types/records';
export {
  ChatType,
  DefaultChatSubtype,
  ENewsletterEmailSourceType,
  EUserDataSource,
  GroupChatActionType,
  GroupChatMuteType,
} from '../../src/types/chat';
export {
  CareSwapSlotType,
  EAutoReviewReason,
  EDirectoryCreatorType,
  EDirectoryRole,
  EDirectorySourceType,
  EDirectoryStatus,
  EDirectoryType,
  EFYISourceType,
  EIrlSubType,
  EPostType,
  EPostUpdateListQueryMode,
  EReactionType,
  EUploadToDirectory,
  EWhenType,
  EWhereType,
  FamilyMemberType,
  NewsletterContentType,
} from '../../src/constants/codes';
export { TimeSlotRanges } from '../../src/constants/timeSlots';

/** A household as other households see it. */
export type PublicUser = User & {
  /** The family that invited this one. */
  createdBy?: number;
};
