/** The app's own records and codes, so that the two sides cannot drift apart. */
import type { User } from '../../src/types/records';

export type { SignInRequest, UserChanges } from '../../src/services/backend/endpoints/account';
export type { CareAcceptance, CareSlotChoice } from '../../src/services/backend/endpoints/careTools';
export type { GroupChatChanges, NewGroupChat, NewPost } from '../../src/services/backend/endpoints/chats';
export type { CommunityFyiBody } from '../../src/services/backend/endpoints/communityFyis';
export type {
  DirectoryChanges,
  DirectoryStructureSetup,
  NewDirectory,
  ProfileFileBody,
  ProfileLinkBody,
} from '../../src/services/backend/endpoints/directories';
export type { FamilyMemberChanges } from '../../src/services/backend/endpoints/familyMembers';
export type { NewUserForDirectory } from '../../src/services/backend/endpoints/friends';
export type { AvailabilityBody } from '../../src/services/backend/endpoints/getTogethers';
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
export { NumberConstant } from '../../src/constants/NumberConstant';
export { TimeSlotRanges } from '../../src/constants/timeSlots';

/** A household as other households see it. */
export type PublicUser = User & {
  /** The family that invited this one. */
  createdBy?: number;
};
