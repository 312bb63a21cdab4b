import { combineReducers, createAction, type Reducer } from '@reduxjs/toolkit';

import { appStateSlice } from './appState';
import { availabilitySlice } from './availabilities';
import { careAskSlice, careOfferSlice, careSwapSlice } from './careTools';
import { communityFyiSlice } from './communityFyis';
import { contactSlice } from './contacts';
import { deviceSlice } from './deviceInfo';
import { firebaseSlice } from './firebase';
import { friendSlice } from './friends';
import { gcmSlice } from './groupChatMemberships';
import { groupChatSlice } from './groupChats';
import { minimalUserSlice } from './minimalUser';
import { onboardingSlice } from './onboarding';
import { pendingMessageSlice } from './pendingMessages';
import { permissionSlice } from './permissions';
import { tempAppStateSlice } from './tempAppState';
import { translationSlice } from './translations';
import { userSlice } from './user';
import { userFlagSlice } from './userFlags';

export const { reducer: AppStateReducer } = appStateSlice;
export const { reducer: OnboardingReducer } = onboardingSlice;
export const { reducer: AvailabilitiesReducer } = availabilitySlice;
export const { reducer: CareOfferReducer } = careOfferSlice;
export const { reducer: CommunityFyiReducer } = communityFyiSlice;
export const { reducer: CareAskReducer } = careAskSlice;
export const { reducer: ContactsReducer } = contactSlice;
export const { reducer: DeviceReducer } = deviceSlice;
export const { reducer: FirebaseReducer } = firebaseSlice;
export const { reducer: FriendReducer } = friendSlice;
export const { reducer: GroupChatReducer } = groupChatSlice;
export const { reducer: GroupChatMembershipReducer } = gcmSlice;
export const { reducer: MinimalUserReducer } = minimalUserSlice;
export const { reducer: permissionReducer } = permissionSlice;
export const { reducer: CareSwapReducer } = careSwapSlice;
export const { reducer: TempAppStateReducer } = tempAppStateSlice;
export const { reducer: TranslationReducer } = translationSlice;
export const { reducer: userReducer } = userSlice;
export const { reducer: userFlagReducer } = userFlagSlice;
export const { reducer: PendingMessagesReducer } = pendingMessageSlice;

/** The keys are those of the record on the device: a renamed one needs a migration. */
const reduceSlices = combineReducers({
  appState: AppStateReducer,
  onboarding: OnboardingReducer,
  availabilities: AvailabilitiesReducer,
  careOffers: CareOfferReducer,
  communityFyis: CommunityFyiReducer,
  careAsks: CareAskReducer,
  contacts: ContactsReducer,
  deviceInfo: DeviceReducer,
  firebase: FirebaseReducer,
  friends: FriendReducer,
  groupChats: GroupChatReducer,
  groupChatMemberships: GroupChatMembershipReducer,
  minimalUser: MinimalUserReducer,
  permissions: permissionReducer,
  careSwaps: CareSwapReducer,
  tempAppState: TempAppStateReducer,
  translations: TranslationReducer,
  user: userReducer,
  userFlags: userFlagReducer,
  pendingMessages: PendingMessagesReducer,
});

export const resetUserData = createAction('RESET_USER_DATA');

type State = ReturnType<typeof reduceSlices>;

/** What tells of the phone, and not of the household that was signed in. */
const forgetHousehold = ({
  appState,
  tempAppState,
  deviceInfo,
  firebase,
  permissions,
  translations,
}: State) => ({
  appState: {
    ...appStateSlice.getInitialState(),
    countryCode: appState.countryCode,
    followedNotificationIds: appState.followedNotificationIds,
  },
  tempAppState: {
    ...tempAppStateSlice.getInitialState(),
    isBranchIOInitialized: tempAppState.isBranchIOInitialized,
  },
  deviceInfo,
  firebase: { isTokenLeft: firebase.isTokenLeft },
  permissions,
  translations,
});

/** On a reset, each slice that is left out starts anew. */
export const rootReducer: Reducer<State> = (state, action) =>
  reduceSlices(state && resetUserData.match(action) ? forgetHousehold(state) : state, action);

/** What the migrations of the stored record write anew. */
export const initialStates = {
  availability: availabilitySlice.getInitialState(),
  friend: friendSlice.getInitialState(),
  user: userSlice.getInitialState(),
};
