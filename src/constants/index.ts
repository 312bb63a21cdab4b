export { AnalyticsEventKey } from './analytics';
export { AppConstants } from './AppConstants';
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
} from './codes';
export { countries, type Country } from './countries';
export {
  BIRTH_DATE_FORMAT_FORMAT_PATTERN,
  BIRTH_DATE_FORMAT_PARSE_PATTERN,
  DateConstant,
  DateFormat,
  TimeFormat,
  type TimeUnit,
} from './dates';
export { DeviceConstants } from './DeviceConstants';
export {
  allActiveChats,
  allArchivedChats,
  allDirectories,
  communityWideChats,
  ECommunitySheetMode,
  elementaryGrades,
  nonCommunityWideChats,
  type StructuredDirectoryType,
} from './directories';
export { ERROR_CODES } from './errorCodes';
export { FeedFilter, type FeedFilterEntry } from './feedFilter';
export { NumberConstant } from './NumberConstant';
export { RouteConstants } from './routes';
export { EActionSheetIds } from './sheets';
export { ESignInFlow } from './signIn';
export {
  type ClockTime,
  DayLimit,
  Locations,
  TimeSlotLimits,
  TimeSlotNames,
  TimeSlotRanges,
  TimeSlots,
} from './timeSlots';
export { Touchable } from './Touchable';
export { urls } from './urls';
