/** The app's own records and codes, so that the two sides cannot drift apart. */
import type { User } from '../../src/types/records';

export type * from '../../src/types/records';
export {
  ChatItemType,
  ChatType,
  ChatTypeLabel,
  DefaultChatSubtype,
  EFilterType,
  ENewsletterEmailSourceType,
  EUserDataSource,
  GroupChatActionType,
  GroupChatMuteType,
} from '../../src/types/chat';
export {
  CareSwapSlotType,
  EAdditionalDirectoryIDs,
  EApiState,
  EAutoReviewReason,
  EAvailabilityTemplateType,
  ECheckBoxStatus,
  EDataSource,
  EDirection,
  EDirectoryCreatorType,
  EDirectoryCreatorTypeRepr,
  EDirectoryRole,
  EDirectorySourceType,
  EDirectoryStatus,
  EDirectoryType,
  EExceptionSeverity,
  EFlowType,
  EFYISourceType,
  EHTMLSelClosingFormatTag,
  EHTMLTag,
  EInstanceTypes,
  EIrlSubType,
  EOpenToResponseType,
  EOverrideType,
  EPostType,
  EPostUpdateListQueryMode,
  EProtocol,
  EReactionType,
  EReactionTypePrecedence,
  EScreenLayoutMode,
  EToolType,
  EUploadToDirectory,
  EWhenType,
  EWhereType,
  FamilyMemberType,
  FeedDirectoryPill,
  NewsletterContentType,
  SpecialInviteTileIDs,
  SwapType,
} from '../../src/constants/codes';
export { TimeSlotRanges } from '../../src/constants/timeSlots';

/** A household as other households see it. */
export type PublicUser = User & {
  /** The family that invited this one. */
  createdBy?: number;
};
