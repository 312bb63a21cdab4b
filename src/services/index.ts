export { AnalyticsService } from './AnalyticsService';
export { AppleCalendar } from './AppleCalendar';
export {
  type CareAcceptance,
  type CareSlotChoice,
  ApiPaths,
  type AvailabilityBody,
  backendClock,
  BackendService,
  type CommunityFyiBody,
  createOnce,
  type Creation,
  type DirectoryChanges,
  type DirectoryStructureSetup,
  type FamilyMemberChanges,
  type FriendEnvelope,
  type GroupChatChanges,
  HttpRequestError,
  newRequestKey,
  type NewDirectory,
  type NewFamilyMember,
  type NewGroupChat,
  type NewPost,
  type NewUserForDirectory,
  type ProfileFileBody,
  type ProfileLinkBody,
  type SignInRequest,
  type TokenMetadata,
  type UserChanges,
} from './backend';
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
