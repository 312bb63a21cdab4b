export { appStateSlice, type PermVars } from './appState';
export { availabilitySlice } from './availabilities';
export { careAskSlice, careOfferSlice, careSwapSlice } from './careTools';
export { communityFyiSlice } from './communityFyis';
export { contactSlice } from './contacts';
export { deviceSlice } from './deviceInfo';
export { firebaseSlice } from './firebase';
export { friendSlice } from './friends';
export { gcmSlice } from './groupChatMemberships';
export { groupChatSlice } from './groupChats';
export { minimalUserSlice } from './minimalUser';
export { OnboardingActions, type TemporaryFamilyMember } from './onboarding';
export { pendingMessageSlice } from './pendingMessages';
export { permissionSlice, type DevicePermissionsState } from './permissions';
export { resetUserData } from './resetUserData';
export {
  AppStateReducer,
  AvailabilitiesReducer,
  CareAskReducer,
  CareOfferReducer,
  CareSwapReducer,
  CommunityFyiReducer,
  ContactsReducer,
  DeviceReducer,
  FirebaseReducer,
  FriendReducer,
  GroupChatMembershipReducer,
  GroupChatReducer,
  initialStates,
  MinimalUserReducer,
  OnboardingReducer,
  PendingMessagesReducer,
  permissionReducer,
  rootReducer,
  TempAppStateReducer,
  TranslationReducer,
  userFlagReducer,
  userReducer,
} from './rootReducer';
export { tempAppStateSlice, type BranchParams, type ChatViewData, type TempVars } from './tempAppState';
export { translationSlice } from './translations';
export { userSlice } from './user';
export { userFlagSlice } from './userFlags';
