export { ApiPaths } from './ApiPaths';
export { backendClock } from './backendClock';
export { BackendService } from './BackendService';
export { newRequestKey } from './client';
export { createOnce, type Creation } from './createOnce';
export type { SignInRequest, TokenMetadata, UserChanges } from './endpoints/account';
export type { CareAcceptance, CareSlotChoice } from './endpoints/careTools';
export type { GroupChatChanges, NewGroupChat, NewPost } from './endpoints/chats';
export type { CommunityFyiBody } from './endpoints/communityFyis';
export type {
  DirectoryChanges,
  DirectoryStructureSetup,
  NewDirectory,
  ProfileFileBody,
  ProfileLinkBody,
} from './endpoints/directories';
export type { FamilyMemberChanges, NewFamilyMember } from './endpoints/familyMembers';
export type { FriendEnvelope, NewUserForDirectory } from './endpoints/friends';
export type { TranslationEntry } from './endpoints/general';
export type { AvailabilityBody } from './endpoints/getTogethers';
export { HttpRequestError } from './HttpRequestError';
