export { AnalyticsService } from './AnalyticsService';
export { AppleCalendar } from './AppleCalendar';
export { backendClock } from './backend/backendClock';
export { BackendService } from './backend/BackendService';
export { createOnce } from './backend/createOnce';
export { saveChanges } from './backend/saveChanges';
export type { SignInRequest, UserChanges } from './backend/endpoints/account';
export type { CareAcceptance, CareSlotChoice } from './backend/endpoints/careTools';
export type { GroupChatChanges, NewGroupChat, NewPost } from './backend/endpoints/chats';
export type { CommunityFyiBody } from './backend/endpoints/communityFyis';
export type {
  DirectoryChanges,
  DirectoryStructureSetup,
  NewDirectory,
  ProfileFileBody,
  ProfileLinkBody,
} from './backend/endpoints/directories';
export type { FamilyMemberChanges, NewFamilyMember } from './backend/endpoints/familyMembers';
export type { FriendEnvelope, NewUserForDirectory } from './backend/endpoints/friends';
export type { AvailabilityBody } from './backend/endpoints/getTogethers';
export { HttpRequestError } from './backend/HttpRequestError';
export { crashReportFilter } from './crashReportFilter';
export { DownloadService } from './DownloadService';
export { identifyUser } from './identifyUser';
export { KeychainService } from './KeychainService';
export { LocationInfoService } from './LocationInfoService';
export { LoggingService } from './LoggingService';
export { MessageService } from './MessageService';
export { PermissionService } from './PermissionService';
export { PlatformService } from './PlatformService';
export { SoundService } from './SoundService';
export { transformTranslations, TranslationService } from './TranslationService';
export { withoutPersonalData } from './withoutPersonalData';
