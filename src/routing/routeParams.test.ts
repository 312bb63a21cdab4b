import {
  ECommunitySheetMode,
  EDirectoryType,
  EIrlSubType,
  ESignInFlow,
  EWhenType,
  EWhereType,
  FamilyMemberType,
  FeedFilter,
  RouteConstants,
} from '../constants';
import { withoutPersonalData } from '../services';
import { Community } from '../store/model';
import type {
  CareAskFlowParams,
  CareOfferFlowParams,
  SwapAcceptanceParams,
  SwapFlowParams,
} from './privateRouteParams';
import type { RouteParams } from './routeParams';

type Routes = RouteParams & CareAskFlowParams & CareOfferFlowParams & SwapFlowParams & SwapAcceptanceParams;

/** Stands for all that a person wrote, chose a time for or is called. */
const said = 'Ada Okafor, 12 Elm Street';

const { public: roots, auth, private: routes } = RouteConstants;
const directory = { id: 5, name: said, isMacroDir: false, directoryType: EDirectoryType.FRIEND };
const chat = { autoFocusInput: true };
const choice = {
  slot: { id: 3, slotDate: said, slotInDay: EWhenType.MORNING },
  slotStartTime: said,
  slotEndTime: said,
};
const invitation = { isComingFromGroupChatCreation: true, onInviteCallback: () => {} };
const newCommunity = { title: said, description: said, note: said, zipcode: said };
const whoWith = {
  visibilitySelections: [{ user: 7, familyMember: 70 }],
  goingOpenMember: { id: 70, name: said, photoUrl: said, type: 'C' },
  isChildPlayDate: true,
};
const tree = [new Community(false, said, undefined, 20, EDirectoryType.TEAM)];
const picker = { onActionCallBack: () => {}, headerText: said, showBackButton: true };
const entry = { rootDirectoryId: 1, directoryId: 5, directoryProfileId: 9 };

/** A visit to each screen. */
const visits: { [Name in keyof Routes]: Routes[Name] } = {
  [roots.MAIN]: { screen: routes.BOTTOM_NAVIGATOR },
  [roots.PROFILE]: undefined,
  [roots.AUTH]: { screen: auth.SIGNUP_WITH_PHONE, params: { signInFlow: ESignInFlow.NEW_USER } },
  [roots.CAROUSEL]: undefined,
  [roots.LOADING]: undefined,
  [auth.SIGNUP_WITH_PHONE]: { signInFlow: ESignInFlow.NEW_USER },
  [auth.CONFIRM_CODE]: { phone: said, signInFlow: ESignInFlow.EXISTING_USER, isExistingUser: true },
  [auth.JOIN_TANDREL]: undefined,
  [auth.CONFIRM_COMMUNITY]: undefined,
  [auth.CONFIRM_EMAIL]: undefined,
  [auth.CONFIRM_ADDITIONAL_NUMBER]: undefined,
  [auth.WRONG_ADDITIONAL_PHONE_NUMBER]: undefined,
  [auth.ACCOUNT_SETUP_INFORMATION]: { didSeparateAccounts: true },
  [auth.SET_PROFILE_NAME]: { onboarding: true },
  [auth.SET_PROFILE_PHOTO]: undefined,
  [auth.SET_CHILD_NAME]: undefined,
  [auth.ADD_FAMILY_MEMBERS]: undefined,
  [auth.FAMILY_MEMBERS_ACCESS]: undefined,
  [auth.FAMILY_MEMBERS_PHONE_NUMBERS]: undefined,
  [auth.SURVEY]: undefined,
  [auth.AI_BUDDY_WELCOME]: undefined,
  [auth.ONBOARDING_COMMUNITY_PREVIEW]: undefined,
  [auth.ONBOARDING_COMMUNITY_STRUCTURE]: {
    name: said,
    note: said,
    type: EDirectoryType.TEAM,
    zipcode: said,
  },
  [auth.BECOME_AI_BUDDY]: { communityStructureAsArray: tree, communityMemberships: tree, zipcode: said },
  [auth.AUTH_INTERSTITIAL]: undefined,
  [routes.ONBOARDING_INTERSTITIAL]: undefined,
  [routes.ONBOARDING_CAROUSEL]: undefined,
  [routes.BOTTOM_NAVIGATOR]: { screen: routes.TABS },
  [routes.TABS]: { screen: routes.FEED },
  [routes.DIRECTORY]: undefined,
  [routes.FEED]: {
    filter: FeedFilter.PAST_ACTIVITY,
    defaultFeedDateLocation: said,
    defaultFeedItemId: 4,
    defaultFeedItemType: 'FYI',
  },
  [routes.PLUS_BUTTON_FAKE_TAB]: undefined,
  [routes.GROUP_CHAT_LIST]: undefined,
  [routes.PROFILE]: { isSelfUser: true, selectedMemberId: 70 },

  [routes.GROUP_CHAT_MESSAGES]: { ...chat, chatId: 8, directoryId: 5 },
  [routes.DIRECT_MESSAGES]: { ...chat, otherUser: 7 },
  [routes.EVENT_MESSAGES]: { ...chat, eventId: 4, showRSVPSheet: true },
  [routes.FYI_MESSAGING]: { ...chat, fyiId: 4 },
  [routes.GROUP_CHAT_CREATION]: { directory },
  [routes.GROUP_CHAT_CREATION_ADD_TOPIC]: { participantsWithoutCreator: [7, 8], directory },
  [routes.GROUP_CHAT_SETTINGS]: { chatId: 8 },
  [routes.GROUP_CHAT_EDIT_PARTICIPANTS]: { chatId: 8 },
  [routes.GROUP_CHAT_EDIT_TOPIC]: { chatId: 8 },
  [routes.DIRECT_MESSAGE_CHAT_SETTINGS]: { otherUser: 7 },

  [routes.CARE_ASK_STACK]: { screen: routes.CARE_ASK_SLOTS, params: { groupChatId: 8 } },
  [routes.CARE_ASK_SLOTS]: { groupChatId: 8 },
  [routes.CARE_ASK_DETAILS]: { careAskId: 2 },
  [routes.CARE_ASK_REVIEW]: { careAskId: 2 },
  [routes.CARE_ASK_MESSAGES]: { ...chat, careAskId: 2 },
  [routes.CARE_ASK_ACCEPTANCE]: { careAskId: 2 },
  [routes.CARE_OFFER_STACK]: { screen: routes.CARE_OFFER_SLOTS },
  [routes.CARE_OFFER_SLOTS]: { groupChatId: 8 },
  [routes.CARE_OFFER_DETAILS]: { careOfferId: 2 },
  [routes.CARE_OFFER_REVIEW]: { careOfferId: 2 },
  [routes.CARE_OFFER_MESSAGES]: { ...chat, offerId: 2 },
  [routes.CARE_OFFER_ACCEPTANCE]: { offerId: 2 },
  [routes.SWAP_STACK]: { screen: routes.CARE_SWAP_SLOTS },
  [routes.CARE_SWAP_SLOTS]: { groupChatId: 8 },
  [routes.SWAP_OFFER_SLOTS]: { groupChatId: 8 },
  [routes.CARE_SWAP_DETAILS]: { careSwapId: 2 },
  [routes.SWAP_REVIEW]: { careSwapId: 2 },
  [routes.CARE_SWAP_MESSAGES]: { ...chat, swapId: 2 },
  [routes.SWAP_ACCEPTANCE_STACK]: { screen: routes.CARE_SWAP_GIVE, params: { careSwapId: 2 } },
  [routes.CARE_SWAP_GIVE]: { careSwapId: 2 },
  [routes.CARE_SWAP_RECEIVE]: { careSwapId: 2, data: choice },
  [routes.CARE_SWAP_REVIEW]: { careSwapId: 2, data: { requestData: choice, offerData: null } },

  [routes.DIRECTORY_SELECTION]: picker,
  [routes.DIRECTORY_SELECTION_SLIDE_FROM_RIGHT]: picker,
  [routes.DIRECTORY_SELECTION_FOR_COPYING_NEWSLETTER_EMAIL]: undefined,
  [routes.INVITE_FAMILIES_YOURSELF]: { ...invitation, directoryId: 5 },
  [routes.INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT]: { ...invitation, directoryId: 5 },
  [routes.INVITE_CONTACT]: { ...invitation, directoryId: 5 },
  [routes.INVITE_CONTACT_SLIDE_FROM_RIGHT]: { ...invitation, directoryId: 5 },
  [routes.INVITE_CONTACT_FORM]: {
    ...invitation,
    contact: { fullName: said, phoneNumbers: [{ number: said, label: said, formattedPhoneNumber: said }] },
    directory,
    isManuallyEnteredPhoneNumber: true,
  },
  [routes.MANAGE_AI_BUDDY_ROLES]: undefined,
  [routes.NEW_COMMUNITY_PREVIEW]: { isClosable: true },
  [routes.NEW_COMMUNITY_STRUCTURE]: { ...newCommunity, name: said, type: EDirectoryType.TEAM },
  [routes.NEW_COMMUNITY_SELECTION]: { ...newCommunity, communityStructureAsArray: tree },
  [routes.COMMUNITY_DETAILS]: {
    reservedCommunityNames: [said],
    mode: ECommunitySheetMode.EDIT_ROOT,
    directoryId: 5,
  },
  [routes.MANAGE_COMMUNITY_STRUCTURE]: { rootId: 1 },
  [routes.DIRECTORY_PROFILE]: { directoryId: 5 },
  [routes.DIRECTORY_PROFILE_LINK_FORM]: { ...entry, linkId: 6 },
  [routes.DIRECTORY_PROFILE_FILE_FORM]: { ...entry, fileId: 6 },

  [routes.COMMUNITY_FYI_FORM]: { fyiId: 4 },
  [routes.COMMUNITY_FYI_FORM_SLIDE_FROM_RIGHT]: { directoryId: 5 },
  [routes.COMMUNITY_FYI_DESCRIPTION_DIFF]: { fyiId: 4 },
  [routes.IMPORT_GOOGLE_CALENDAR]: { directoryId: 5 },
  [routes.SUBSCRIBE_TO_TANDREL_CALENDAR]: undefined,

  [routes.CHAT_BASED_EVENT_CREATION]: {
    eventFor: whoWith.goingOpenMember,
    irlSubtype: EIrlSubType.CHILD_ONLY,
  },
  [routes.CHAT_BASED_EVENT_WHO_WITH]: whoWith,
  [routes.EVENT_WHO_WITH_SLIDE_FROM_RIGHT]: whoWith,
  [routes.EVENT_REVIEW]: {
    a10yPayload: {
      type: 'R',
      whereIrl: EWhereType.HOME,
      irlSubtype: EIrlSubType.FAMILY_GATHERING,
      slotDate: said,
      slotStartTime: said,
      timeToBeConfirmed: false,
      description: said,
      details: said,
      location: said,
      visibilitySelections: [],
    },
  },
  [routes.SEARCH_PAGE]: {
    title: said,
    searchType: 'user',
    searchItems: [{ id: 7, familyName: said, email: said, hash: said }],
  },
  [routes.EDIT_EVENT]: { eventId: 4 },

  [routes.FRIEND_PROFILE]: { userId: 7 },
  [routes.FAMILY_MEMBER_FORM]: { id: 70 },
  [routes.CHILD_MEMBER_FORM]: { id: 70 },
  [routes.ADULT_MEMBER_FORM]: { id: 70 },
  [routes.ADD_CHILD_MEMBER_FORM]: { from: routes.PROFILE, preSelectedDirectory: 5 },
  [routes.ADD_ADULT_MEMBER_FORM]: { from: routes.PROFILE },
  [routes.MANAGE_CHILD_GROUP]: { directoryId: 5 },
  [routes.MANAGE_CHILD_GROUPS]: {
    data: { name: said },
    familyMember: { type: FamilyMemberType.CHILD, name: said, dateOfBirth: said, directories: [5] },
    familyMemberPhoto: { uri: said },
  },
  [routes.NOTIFICATION_PREFERENCES]: undefined,
  [routes.FEEDBACK_SHEET]: undefined,
};

const withoutSaid = (params: object) =>
  JSON.parse(
    JSON.stringify(params, (_, value) => {
      if (Array.isArray(value)) return value.filter(item => item !== said);

      return value === said ? undefined : value;
    }),
  );

it.each(Object.entries(visits))('a visit to %s is reported without what people said', (_, params = {}) => {
  expect(withoutPersonalData(params)).toEqual(withoutSaid(params));
});
