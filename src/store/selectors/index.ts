import { appState } from './appState';
import { availabilities } from './availabilities';
import { careAsks, careOffers, careSwaps } from './careTools';
import { common } from './common';
import { communityFyis } from './communityFyis';
import { contacts } from './contacts';
import { device } from './device';
import { familyMembers } from './familyMembers';
import { feed } from './feed';
import { friends } from './friends';
import { groupChatMemberships } from './groupChatMemberships';
import { groupChats } from './groupChats';
import { message } from './message';
import { minimalUser } from './minimalUser';
import { pendingMessages } from './pendingMessages';
import { people } from './people';
import { permissions } from './permissions';
import { selfUser } from './selfUser';
import { state } from './state';
import { translations } from './translations';
import { userFlags } from './userFlags';
import { users } from './users';

export { createSelector } from './createSelector';
export { selectChatTabCommunity, selectListedChatIds } from './listedChats';
export {
  selectAdultFamilyMembersAsArray,
  selectAdultFamilyMembersWithNamesAsArray,
  selectChildFamilyMembersAsArray,
  selectFamilyMembers,
  selectFamilyMembersAsArray,
  selectSelectedFamilyMembersWithoutApprovedPhoneAsArray,
} from './onboarding';

/** Everything that can be read from the store, by slice or concern. */
export const select = {
  appState,
  availabilities,
  careAsks,
  careOffers,
  careSwaps,
  common,
  communityFyis,
  contacts,
  device,
  familyMembers,
  feed,
  friends,
  groupChatMemberships,
  groupChats,
  message,
  minimalUser,
  pendingMessages,
  people,
  permissions,
  selfUser,
  state,
  translations,
  userFlags,
  users,
};
