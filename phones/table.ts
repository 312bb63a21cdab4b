/** Every screen and sheet of the app, with records of the sample world. */
import { fireEvent, screen } from '@testing-library/react-native/pure';
import { DeviceEventEmitter } from 'react-native';

import {
  EActionSheetIds,
  ECommunitySheetMode,
  EDirectoryRole,
  EDirectoryType,
  EIrlSubType,
  ESignInFlow,
  EWhenType,
  EWhereType,
  FamilyMemberType,
  FeedFilter,
  RouteConstants,
} from '../src/constants';
import {
  EventDetailsSheetManager,
  EventParticipantsSheetManager,
  FYIDetailsSheetManager,
  goBack,
  invitationQuestion,
  type RouteParams,
  SheetRegistry,
} from '../src/routing';
import { store } from '../src/store';
import { AppStateAction, PermissionAction } from '../src/store/actions';
import { getBaseCommunityStructureForElementary } from '../src/store/model';
import { OnboardingActions } from '../src/store/slices';
import { Permission, PermissionStatus } from '../src/types';
import { press } from './app';
import {
  careToolId,
  chatId,
  community,
  communityChatId,
  directoryId,
  familyId,
  fyiId,
  getTogetherId,
  memberId,
  profileEntries,
  reviewChannelId,
} from './sample';
import { goTo, type Table } from './visits';

const { auth, private: routes, public: roots } = RouteConstants;

const gardenCrew = () => ({ chatId: chatId('Garden crew') });
const reviewChannel = () => ({ chatId: reviewChannelId() });
const osei = () => ({ otherUser: familyId('Osei') });
const sunflowers = () => ({ directoryId: directoryId('Sunflowers') });
const splashPad = () => ({ eventId: getTogetherId('Splash pad morning') });
const bookFair = () => ({ fyiId: fyiId('Book fair') });
const updateDraft = () => ({ fyiId: fyiId('Early release for conferences') });
const careAsk = () => ({ careAskId: careToolId('Nia naps until three') });
const careOffer = () => ({ offerId: careToolId('Two more fit at our table') });
const careSwap = () => ({ careSwapId: careToolId('We live next to the park') });
const communityQuestion = () => ({ ...invitationQuestion, onActionCallBack: () => {} });
const oakSchool = () => getBaseCommunityStructureForElementary('Oak').traverse();

const newSchool = { title: 'Oak School', description: '', zipcode: '97205' };
const slotDate = '2030-05-04';
const times = { slotStartTime: '09:00', slotEndTime: '11:00' };
const accepted = { ...times, slot: { slotDate, slotInDay: EWhenType.MORNING } };
const slogan = /joyful parenting/;

const editing = (
  mode: ECommunitySheetMode.EDIT_TERMINAL | ECommunitySheetMode.EDIT_MACRO | ECommunitySheetMode.EDIT_ROOT,
  name: string,
) => ({ as: name, params: () => ({ mode, directoryId: directoryId(name), reservedCommunityNames: [] }) });

/** Goes to a screen, and opens a sheet there. It waits for no sheet's answer, which comes only when that closes. */
const at =
  <Route extends keyof RouteParams>(route: Route, params?: () => RouteParams[Route], show?: () => unknown) =>
  () => {
    goTo(route, params?.());
    show?.();
  };

const inChat = (show?: () => unknown) => at(routes.GROUP_CHAT_MESSAGES, gardenCrew, show);
const inChatSettings = (show?: () => unknown) => at(routes.GROUP_CHAT_SETTINGS, gardenCrew, show);
const inDirectory = (show?: () => unknown) => at(routes.DIRECTORY, undefined, show);
const inFeed = (show?: () => unknown) => at(routes.FEED, undefined, show);
const inProfile = () => at(routes.PROFILE, () => ({ isSelfUser: true as const }));

const fyiDetails = (host: typeof inFeed, id: EActionSheetIds) => ({
  open: host(() => FYIDetailsSheetManager.show(id, bookFair())),
  shows: 'Chat (2 active)',
});

const eventDetails = (host: typeof inFeed, id: EActionSheetIds) => ({
  open: host(() => EventDetailsSheetManager.show(id, splashPad())),
  shows: 'Edit details',
});

const eventParticipants = (host: typeof inFeed, id: EActionSheetIds) => ({
  open: host(() => EventParticipantsSheetManager.show(id, splashPad())),
  shows: 'Exit event',
});

const openProfileTab = (name: string) => () => {
  goTo(routes.DIRECTORY_PROFILE, sunflowers());

  return press(name, 'tab');
};

const askForANumber = () => {
  const member = { key: 'new', type: FamilyMemberType.ADULT, name: 'Ilona', selected: true };
  store.dispatch(OnboardingActions.appendFamilyMember({ member }));

  return undefined;
};

const screens: Table['screens'] = {
  // Before the sign-in
  [auth.SIGNUP_WITH_PHONE]: { phone: 'nobody', open: () => {}, shows: 'Next' },
  [auth.CONFIRM_CODE]: {
    phone: 'nobody',
    params: () => ({ phone: '+12003000001', signInFlow: ESignInFlow.EXISTING_USER, isExistingUser: true }),
    shows: /code/i,
  },
  [routes.ONBOARDING_CAROUSEL]: { phone: 'nobody', within: roots.CAROUSEL, shows: /Already have an account/ },
  [routes.ONBOARDING_INTERSTITIAL]: { phone: 'nobody', within: roots.CAROUSEL, shows: slogan },
  [roots.LOADING]: { phone: 'nobody', shows: 'Tandrel is loading' },
  [auth.AUTH_INTERSTITIAL]: { phone: 'nobody', within: roots.MAIN, shows: slogan },

  // Setting a household up
  [auth.CONFIRM_COMMUNITY]: { phone: 'newcomer', shows: /Welcome! Th/ },
  [auth.JOIN_TANDREL]: { phone: 'stranger', shows: 'Join existing community' },
  [auth.CONFIRM_EMAIL]: { phone: 'newcomer', shows: /For updates on timely activity/ },
  [auth.ONBOARDING_COMMUNITY_PREVIEW]: { phone: 'newcomer', shows: 'Friend group' },
  [auth.ONBOARDING_COMMUNITY_STRUCTURE]: {
    phone: 'newcomer',
    params: () => ({ name: 'Oak', note: '', type: EDirectoryType.ELEMENTARY, zipcode: '97205' }),
    shows: 'Select a grade...',
  },
  [auth.BECOME_AI_BUDDY]: {
    phone: 'newcomer',
    params: () => {
      const tree = oakSchool();

      return { communityStructureAsArray: tree, communityMemberships: tree.slice(-1), zipcode: '97205' };
    },
    shows: 'Finish community setup',
  },
  [auth.CONFIRM_ADDITIONAL_NUMBER]: { phone: 'newcomer', shows: 'Looks good!' },
  [auth.WRONG_ADDITIONAL_PHONE_NUMBER]: { phone: 'newcomer', shows: 'Disconnect number' },
  [auth.ACCOUNT_SETUP_INFORMATION]: { phone: 'newcomer', shows: /set toggle to on/ },
  [auth.SET_PROFILE_NAME]: { phone: 'newcomer', shows: /Create a profile name/ },
  [auth.SET_PROFILE_PHOTO]: { phone: 'newcomer', shows: 'Tandrel loves candids!' },
  [auth.SET_CHILD_NAME]: { phone: 'newcomer', shows: 'Child’s first name' },
  [auth.ADD_FAMILY_MEMBERS]: { phone: 'newcomer', shows: 'Add your children' },
  [auth.FAMILY_MEMBERS_ACCESS]: { phone: 'newcomer', shows: 'Peter' },
  [auth.FAMILY_MEMBERS_PHONE_NUMBERS]: { phone: 'newcomer', params: askForANumber, shows: "Ilona's number" },
  [auth.SURVEY]: { phone: 'newcomer', shows: /Last step!/ },
  [auth.AI_BUDDY_WELCOME]: { phone: 'newcomer', shows: /Heads up/ },

  // Chat
  [routes.GROUP_CHAT_LIST]: { shows: 'Garden crew' },
  [routes.GROUP_CHAT_MESSAGES]: [
    { params: gardenCrew, shows: 'We live next to the park' },
    { as: 'a review channel', params: reviewChannel, shows: '2 FYIs extracted' },
  ],
  [routes.DIRECT_MESSAGES]: { params: osei, shows: 'Osei' },
  [routes.EVENT_MESSAGES]: { params: splashPad, shows: 'Tap for chat settings' },
  [routes.FYI_MESSAGING]: { params: () => ({ fyiId: fyiId('Early release') }), shows: 'See here for FAQs' },
  [routes.GROUP_CHAT_CREATION]: { shows: 'None selected' },
  [routes.GROUP_CHAT_CREATION_ADD_TOPIC]: {
    params: () => ({ participantsWithoutCreator: [familyId('Osei')] }),
    shows: 'Participants (1)',
  },
  [routes.GROUP_CHAT_SETTINGS]: [
    { params: gardenCrew, shows: 'Creator' },
    { as: 'a review channel', params: reviewChannel, shows: 'Copy Quillet email' },
  ],
  [routes.DIRECT_MESSAGE_CHAT_SETTINGS]: { params: osei, shows: 'DM Settings' },
  [routes.GROUP_CHAT_EDIT_PARTICIPANTS]: { params: gardenCrew, shows: '3 selected' },
  [routes.GROUP_CHAT_EDIT_TOPIC]: { params: gardenCrew, shows: 'Edit chat topic' },

  // Care
  [routes.CARE_ASK_MESSAGES]: { params: careAsk, shows: 'Say yes' },
  [routes.CARE_OFFER_MESSAGES]: { params: careOffer, shows: 'Two more fit at our table' },
  [routes.CARE_SWAP_MESSAGES]: [
    { params: () => ({ swapId: careSwap().careSwapId }), shows: 'Delete' },
    {
      as: 'a gift',
      params: () => ({ swapId: careToolId('Only Maeve, the others are at camp') }),
      shows: 'Okonkwo do not need a care swap in return',
    },
  ],
  [routes.CARE_ASK_SLOTS]: { within: routes.CARE_ASK_STACK, shows: 'Ask for care' },
  [routes.CARE_ASK_DETAILS]: { within: routes.CARE_ASK_STACK, shows: 'Add details' },
  [routes.CARE_ASK_REVIEW]: { within: routes.CARE_ASK_STACK, shows: 'Share' },
  [routes.CARE_OFFER_SLOTS]: { within: routes.CARE_OFFER_STACK, shows: 'Offer care' },
  [routes.CARE_OFFER_DETAILS]: { within: routes.CARE_OFFER_STACK, shows: 'Add details' },
  [routes.CARE_OFFER_REVIEW]: { within: routes.CARE_OFFER_STACK, shows: 'Share' },
  [routes.CARE_SWAP_SLOTS]: { within: routes.SWAP_STACK, shows: 'Option 3' },
  [routes.SWAP_OFFER_SLOTS]: { within: routes.SWAP_STACK, shows: 'Option 3' },
  [routes.CARE_SWAP_DETAILS]: { within: routes.SWAP_STACK, shows: 'Add details' },
  [routes.SWAP_REVIEW]: { within: routes.SWAP_STACK, shows: 'Share' },
  [routes.CARE_ASK_ACCEPTANCE]: { params: careAsk, shows: 'Fulfill a care request' },
  [routes.CARE_OFFER_ACCEPTANCE]: { params: careOffer, shows: 'To be confirmed by Okonkwo' },
  [routes.CARE_SWAP_GIVE]: {
    within: routes.SWAP_ACCEPTANCE_STACK,
    params: careSwap,
    shows: 'When will you host?',
  },
  [routes.CARE_SWAP_RECEIVE]: {
    within: routes.SWAP_ACCEPTANCE_STACK,
    params: () => ({ ...careSwap(), data: accepted }),
    shows: 'No swap needed this time',
  },
  [routes.CARE_SWAP_REVIEW]: {
    within: routes.SWAP_ACCEPTANCE_STACK,
    params: () => ({ ...careSwap(), data: { requestData: accepted, offerData: accepted } }),
    shows: 'Accept',
  },

  // Directories
  [routes.DIRECTORY]: [
    { shows: 'Mehta' },
    { as: 'the host of a promo', shows: /Enable notifications|user guide/ },
  ],
  [routes.NEW_COMMUNITY_PREVIEW]: { shows: 'Friend group' },
  [routes.NEW_COMMUNITY_STRUCTURE]: {
    params: () => ({ ...newSchool, name: 'Oak', type: EDirectoryType.PRESCHOOL }),
    shows: 'Flat',
  },
  [routes.NEW_COMMUNITY_SELECTION]: {
    params: () => ({ ...newSchool, communityStructureAsArray: oakSchool() }),
    shows: 'Create community',
  },
  [routes.MANAGE_COMMUNITY_STRUCTURE]: {
    params: () => ({ rootId: directoryId('Maplewood Elementary') }),
    shows: 'Add grouping',
  },
  [routes.COMMUNITY_DETAILS]: [
    { ...editing(ECommunitySheetMode.EDIT_TERMINAL, 'Sunflowers'), shows: 'Invite link' },
    { ...editing(ECommunitySheetMode.EDIT_MACRO, 'Kindergarten'), shows: 'Approximate number of families' },
    { ...editing(ECommunitySheetMode.EDIT_ROOT, 'Maplewood Elementary'), shows: 'Zipcode' },
  ],
  [routes.DIRECTORY_SELECTION]: { params: communityQuestion, shows: 'Ladybugs' },
  [routes.DIRECTORY_SELECTION_SLIDE_FROM_RIGHT]: { params: communityQuestion, shows: 'Ladybugs' },
  [routes.INVITE_FAMILIES_YOURSELF]: { params: sunflowers, shows: 'Invite by email' },
  [routes.INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT]: { params: sunflowers, shows: 'Invite by email' },
  [routes.INVITE_CONTACT]: { params: sunflowers, shows: '+12003000021' },
  [routes.INVITE_CONTACT_SLIDE_FROM_RIGHT]: { params: sunflowers, shows: '+12003000021' },
  [routes.INVITE_CONTACT_FORM]: {
    params: () => ({
      directory: community('Sunflowers'),
      contact: { fullName: '', phoneNumbers: [] },
      isManuallyEnteredPhoneNumber: true,
    }),
    shows: 'What is their name?',
  },
  [routes.DIRECTORY_PROFILE]: [
    { params: sunflowers, shows: 'Front office' },
    { as: 'its links', open: openProfileTab('Links'), shows: /Lunch menu/ },
    { as: 'its files', open: openProfileTab('Files'), shows: /Field trip permission slip/ },
  ],
  [routes.DIRECTORY_PROFILE_LINK_FORM]: { params: profileEntries, shows: 'example.com/lunch' },
  [routes.DIRECTORY_PROFILE_FILE_FORM]: { params: profileEntries, shows: 'planting-plan.pdf' },
  [routes.MANAGE_AI_BUDDY_ROLES]: { shows: 'Become a Quillet buddy' },
  [routes.DIRECTORY_SELECTION_FOR_COPYING_NEWSLETTER_EMAIL]: { shows: 'Quillet email' },

  // Feed
  [routes.FEED]: [
    { shows: 'Painting at our place' },
    { phone: 'schoolFounder', as: 'the calendar card', shows: 'Community Switcher' },
    {
      phone: 'schoolFounder',
      as: 'the invitation to be a buddy',
      open: () => store.dispatch(AppStateAction.setSelectedDirectory(community('Room 12'), true)),
      shows: 'See how the smart calendar works',
    },
    {
      phone: 'schoolFounder',
      as: 'the checklist, after a look into the review chat',
      open: async () => {
        fireEvent.press(screen.getByText("Let's go!"));
        await screen.findByText(/I’m Quillet/, {}, { timeout: 30_000 });
        await goBack();
      },
      shows: 'Step 1 of 3',
    },
  ],
  [routes.COMMUNITY_FYI_FORM]: [
    { shows: 'Make recurring' },
    { as: 'an update draft', params: updateDraft, shows: 'Publish update' },
  ],
  [routes.COMMUNITY_FYI_FORM_SLIDE_FROM_RIGHT]: { params: bookFair, shows: 'Delete FYI' },
  [routes.COMMUNITY_FYI_DESCRIPTION_DIFF]: { params: updateDraft, shows: 'Update Description' },
  [routes.IMPORT_GOOGLE_CALENDAR]: { shows: 'Enable FYI reminders' },
  [routes.SUBSCRIBE_TO_TANDREL_CALENDAR]: { shows: 'Other calendar' },

  // Get-togethers
  [routes.CHAT_BASED_EVENT_CREATION]: { shows: 'Select invitees' },
  [routes.EVENT_WHO_WITH_SLIDE_FROM_RIGHT]: { params: () => ({}), shows: 'None selected' },
  [routes.CHAT_BASED_EVENT_WHO_WITH]: { params: () => ({ a10yId: splashPad().eventId }), shows: /selected$/ },
  [routes.EVENT_REVIEW]: {
    params: () => ({
      a10yPayload: {
        slotDate,
        ...times,
        type: 'R',
        whereIrl: EWhereType.FOOTLOOSE,
        irlSubtype: EIrlSubType.FAMILY_GATHERING,
        description: 'Kite afternoon',
        details: '',
        location: 'North meadow',
        timeToBeConfirmed: false,
        visibilitySelections: [{ user: familyId('Osei') }],
      },
    }),
    shows: 'Kite afternoon',
  },
  [routes.SEARCH_PAGE]: {
    params: () => ({ title: 'Change host', searchType: 'user' }),
    shows: 'Change host',
  },
  [routes.EDIT_EVENT]: { params: () => ({ eventId: getTogetherId('Planting day') }), shows: 'Confirm time' },

  // Profile
  [routes.PROFILE]: [
    { params: () => ({ isSelfUser: true }), shows: 'Two rabbits, Basil and Pepe' },
    {
      as: 'the page of a child',
      params: () => ({ isSelfUser: true, selectedMemberId: memberId('Sofia') }),
      shows: 'Get to know Sofia',
    },
    {
      as: 'the page of an adult',
      params: () => ({ isSelfUser: true, selectedMemberId: memberId('Elena') }),
      shows: 'Vegetarian',
    },
  ],
  [routes.FRIEND_PROFILE]: { params: () => ({ userId: familyId('Osei') }), shows: 'Send DM' },
  [routes.FAMILY_MEMBER_FORM]: { params: () => ({ id: 0 }), shows: 'Any symptoms' },
  [routes.CHILD_MEMBER_FORM]: { params: () => ({ id: memberId('Sofia') }), shows: 'Delete child member' },
  [routes.ADULT_MEMBER_FORM]: { params: () => ({ id: memberId('Elena') }), shows: 'Elena' },
  [routes.ADD_CHILD_MEMBER_FORM]: { shows: 'Child is happiest when...' },
  [routes.ADD_ADULT_MEMBER_FORM]: { shows: 'Enable family account access' },
  [routes.MANAGE_CHILD_GROUP]: { params: sunflowers, shows: 'Add a child' },
  [routes.MANAGE_CHILD_GROUPS]: {
    params: () => ({ data: { name: 'Bo' }, familyMember: { type: FamilyMemberType.CHILD } }),
    shows: "Bo's groups",
  },
  [routes.NOTIFICATION_PREFERENCES]: { shows: 'Weekly email' },
  [routes.FEEDBACK_SHEET]: { shows: 'Submit' },
};

const sheets: Table['sheets'] = {
  'the hint of a first chat': { open: inChat(), shows: 'Got it' },
  'the hint of a first FYI': {
    open: at(routes.FEED, () => ({ filter: FeedFilter.ACTIVITY_FILTER_OPTIONS[1] })),
    shows: 'Anyone can edit.',
  },
  'the hint of a first get-together': {
    open: at(routes.CHAT_BASED_EVENT_CREATION),
    shows: /Just provide a date and time/,
  },
  'the hint of a first care ask': {
    open: at(routes.CARE_ASK_STACK, () => ({ screen: routes.CARE_ASK_SLOTS })),
    shows: 'A family accepts your request',
  },

  [EActionSheetIds.SHARE_SHEET]: [
    {
      open: inDirectory(() => SheetRegistry.show(EActionSheetIds.SHARE_SHEET, { isGlobalPlusBtn: true })),
      shows: 'Invite families',
    },
    {
      as: 'that of a chat',
      open: at(routes.DIRECT_MESSAGES, osei),
      press: ['Add to chat'],
      shows: 'Add a file',
    },
  ],
  [EActionSheetIds.SHARE_SHEET_PHOTO_PICKER]: {
    open: at(routes.DIRECT_MESSAGES, osei),
    press: ['Camera'],
    shows: 'Take video',
  },
  [EActionSheetIds.INTRODUCE_TANDREL_LEARN_MORE_SHEET]: {
    open: inDirectory(() => SheetRegistry.show(EActionSheetIds.INTRODUCE_TANDREL_LEARN_MORE_SHEET)),
    shows: 'Bring Tandrel to your school',
  },
  [EActionSheetIds.SELECT_TEXT]: {
    open: inChat(() => SheetRegistry.show(EActionSheetIds.SELECT_TEXT, { text: 'Gate code 4711' })),
    shows: 'Gate code 4711',
  },
  [EActionSheetIds.MAIL_PICKER]: {
    open: inDirectory(() => SheetRegistry.show(EActionSheetIds.MAIL_PICKER, { to: 'office@school.test' })),
    shows: 'Copy email address',
  },
  [EActionSheetIds.EDIT_DIRECTORY_ROLES]: {
    open: at(routes.GROUP_CHAT_SETTINGS, reviewChannel, () =>
      SheetRegistry.show(EActionSheetIds.EDIT_DIRECTORY_ROLES, { directoryRole: EDirectoryRole.AI_BUDDY }),
    ),
    shows: 'Update',
  },
  [EActionSheetIds.INVITE_VIA_LINK]: {
    open: at(routes.INVITE_FAMILIES_YOURSELF, sunflowers),
    press: ['Invite via link'],
    shows: 'Copy link only',
  },
  [EActionSheetIds.FYI_DETAILS_FEED]: fyiDetails(inFeed, EActionSheetIds.FYI_DETAILS_FEED),
  [EActionSheetIds.FYI_DETAILS_CHAT]: fyiDetails(inChat, EActionSheetIds.FYI_DETAILS_CHAT),
  [EActionSheetIds.FYI_DETAILS_CHAT_SETTINGS]: fyiDetails(
    inChatSettings,
    EActionSheetIds.FYI_DETAILS_CHAT_SETTINGS,
  ),
  [EActionSheetIds.EVENT_DETAILS_FEED]: eventDetails(inFeed, EActionSheetIds.EVENT_DETAILS_FEED),
  [EActionSheetIds.EVENT_DETAILS_CHAT]: eventDetails(inChat, EActionSheetIds.EVENT_DETAILS_CHAT),
  [EActionSheetIds.EVENT_DETAILS_CHAT_SETTINGS]: eventDetails(
    inChatSettings,
    EActionSheetIds.EVENT_DETAILS_CHAT_SETTINGS,
  ),
  [EActionSheetIds.EVENT_PARTICIPANTS_FEED]: eventParticipants(
    inFeed,
    EActionSheetIds.EVENT_PARTICIPANTS_FEED,
  ),
  [EActionSheetIds.EVENT_PARTICIPANTS_CHAT]: eventParticipants(
    inChat,
    EActionSheetIds.EVENT_PARTICIPANTS_CHAT,
  ),
  [EActionSheetIds.EVENT_PARTICIPANTS_CHAT_SETTINGS]: eventParticipants(
    inChatSettings,
    EActionSheetIds.EVENT_PARTICIPANTS_CHAT_SETTINGS,
  ),

  'the question for an answer': {
    open: at(routes.EVENT_MESSAGES, () => ({
      eventId: getTogetherId('Painting at our place'),
      showRSVPSheet: true,
    })),
    shows: 'Can you join?',
  },
  'the calendars to add to': {
    open: inFeed(() => EventDetailsSheetManager.show(EActionSheetIds.EVENT_DETAILS_FEED, splashPad())),
    press: ['Add to calendar'],
    shows: 'Outlook Calendar',
  },
  'the durations of muting': { open: inChatSettings(), press: ['Mute'], shows: '8 hours' },
  'the reactions to a post': { open: inChat(), press: [/^Reactions: /], shows: /All/ },
  'who a staff account is': {
    open: at(routes.GROUP_CHAT_MESSAGES, () => ({ chatId: communityChatId('Sunflowers') })),
    press: ['About Maren'],
    shows: 'Who is Maren?',
  },
  'the picker of a date': { open: at(routes.EDIT_EVENT, splashPad), press: [/^Date/], shows: 'Set a date' },
  'the picker of a time': {
    open: at(routes.EDIT_EVENT, splashPad),
    press: [/Start time/],
    shows: 'Set a time',
  },
  'the picker of an interval': {
    open: at(routes.COMMUNITY_FYI_FORM, undefined, () =>
      fireEvent.press(screen.getByRole('switch', { name: 'Make recurring' })),
    ),
    press: [/^Recurrence interval/],
    shows: 'Set an interval',
  },
  'the picker of a country': { phone: 'nobody', press: [/^Country code/], shows: 'Choose a country' },
  'the ways to give feedback': { open: inDirectory(), press: ['Feedback'], shows: 'DM Tandrel' },
  'the own settings': { open: inProfile(), press: ['Settings'], shows: 'Log out' },
  'the settings of a friend': {
    open: at(routes.FRIEND_PROFILE, () => ({ userId: familyId('Osei') })),
    press: ['Settings'],
    shows: 'Block Osei',
  },
  'the members to add': {
    open: inProfile(),
    press: ['Add a family member'],
    shows: 'Add a parent or caregiver',
  },
  'what a listed household means': {
    open: at(routes.FAMILY_MEMBER_FORM, () => ({ id: 0 })),
    press: [/^Learn more: .*listed/],
    shows: 'Entire household is listed',
  },
  'what account access means': {
    open: at(routes.ADD_ADULT_MEMBER_FORM),
    press: [/^Learn more: Phone/],
    shows: 'Family account access',
  },
  'the question for the contacts': {
    open: () => {
      const contacts = new Permission(PermissionStatus.NotDetermined);
      store.dispatch(PermissionAction.updateSomePermissions({ contacts }));
      goTo(routes.INVITE_CONTACT, sunflowers());
    },
    shows: 'Enable contacts',
  },
  'the tools of testers': { open: () => DeviceEventEmitter.emit('shake'), shows: /able history/ },
};

export const table = { screens, sheets };
