import { fireEvent, screen } from '@testing-library/react-native/pure';

import {
  EActionSheetIds,
  ECommunitySheetMode,
  EDirectoryType,
  FeedFilter,
  EIrlSubType,
  EWhereType,
  FamilyMemberType,
  RouteConstants,
} from '../src/constants';
import {
  EventDetailsSheetManager,
  EventParticipantsSheetManager,
  FYIDetailsSheetManager,
  invitationQuestion,
  navigate,
  SheetRegistry,
} from '../src/routing';
import { getBaseCommunityStructureForElementary } from '../src/store/model';
import {
  careToolId,
  chatId,
  community,
  directoryId,
  familyId,
  fyiId,
  getTogetherId,
  memberId,
  reviewChannelId,
  profileEntries,
} from './sample';
import { visitAll } from './visits';

const routes = RouteConstants.private;

const updateDraft = () => ({ fyiId: fyiId('Early release for conferences') });
const splashPad = () => ({ eventId: getTogetherId('Splash pad morning') });

const newSchool = { title: 'Oak School', description: '', zipcode: '97205' };

const editDirectory =
  (
    mode: ECommunitySheetMode.EDIT_TERMINAL | ECommunitySheetMode.EDIT_MACRO | ECommunitySheetMode.EDIT_ROOT,
    name: string,
  ) =>
  () =>
    navigate(routes.COMMUNITY_DETAILS, { mode, directoryId: directoryId(name), reservedCommunityNames: [] });

visitAll('(200) 300-0001', routes.DIRECTORY, [
  // Chat
  ['the chats', () => navigate(routes.GROUP_CHAT_LIST), 'Garden crew'],
  ['a group chat', () => navigate(routes.GROUP_CHAT_MESSAGES, { chatId: chatId('Garden crew') }), 'Got it'],
  ['a direct chat', () => navigate(routes.DIRECT_MESSAGES, { otherUser: familyId('Osei') }), 'Osei'],
  [
    'the share sheet',
    () => SheetRegistry.show(EActionSheetIds.SHARE_SHEET, { isGlobalPlusBtn: true }),
    'Invite families',
  ],
  [
    'the photo picker',
    async () => {
      await navigate(routes.DIRECT_MESSAGES, { otherUser: familyId('Osei') });
      fireEvent.press(await screen.findByRole('button', { name: 'Camera' }));
    },
    'Take video',
  ],
  ['the chat of a get-together', () => navigate(routes.EVENT_MESSAGES, splashPad()), 'Tap for chat settings'],
  [
    'the question for an answer',
    () =>
      navigate(routes.EVENT_MESSAGES, {
        eventId: getTogetherId('Painting at our place'),
        showRSVPSheet: true,
      }),
    'Can you join?',
  ],
  [
    'the chat of an FYI',
    () => navigate(routes.FYI_MESSAGING, { fyiId: fyiId('Early release') }),
    'See here for FAQs',
  ],
  ['a new chat', () => navigate(routes.GROUP_CHAT_CREATION), 'None selected'],
  [
    'the topic of a new chat',
    () => navigate(routes.GROUP_CHAT_CREATION_ADD_TOPIC, { participantsWithoutCreator: [familyId('Osei')] }),
    'Participants (1)',
  ],
  [
    'the settings of a chat',
    () => navigate(routes.GROUP_CHAT_SETTINGS, { chatId: chatId('Garden crew') }),
    'Creator',
  ],
  [
    'the settings of a review channel',
    () => navigate(routes.GROUP_CHAT_SETTINGS, { chatId: reviewChannelId() }),
    'Copy Quillet email',
  ],
  [
    'the settings of a direct chat',
    () => navigate(routes.DIRECT_MESSAGE_CHAT_SETTINGS, { otherUser: familyId('Osei') }),
    'DM Settings',
  ],
  [
    'the editor of participants',
    () => navigate(routes.GROUP_CHAT_EDIT_PARTICIPANTS, { chatId: chatId('Garden crew') }),
    '3 selected',
  ],
  [
    'the editor of a topic',
    () => navigate(routes.GROUP_CHAT_EDIT_TOPIC, { chatId: chatId('Garden crew') }),
    'Edit chat topic',
  ],

  // Care
  [
    'the care chat of an ask',
    () => navigate(routes.CARE_ASK_MESSAGES, { careAskId: careToolId('Nia naps until three') }),
    'Say yes',
  ],
  [
    'the care chat of a swap',
    () => navigate(routes.CARE_SWAP_MESSAGES, { swapId: careToolId('We live next to the park') }),
    'Delete',
  ],
  [
    'the care chat of a gift',
    () => navigate(routes.CARE_SWAP_MESSAGES, { swapId: careToolId('Only Maeve, the others are at camp') }),
    'Okonkwo do not need a care swap in return',
  ],
  [
    'the slots of a care ask',
    () => navigate(routes.CARE_ASK_STACK, { screen: routes.CARE_ASK_SLOTS }),
    'Option 3',
  ],
  [
    'the details of a care offer',
    () => navigate(routes.CARE_OFFER_STACK, { screen: routes.CARE_OFFER_DETAILS }),
    'Add details',
  ],
  ['the review of a care swap', () => navigate(routes.SWAP_STACK, { screen: routes.SWAP_REVIEW }), 'Share'],
  [
    'accepting a care offer',
    () => navigate(routes.CARE_OFFER_ACCEPTANCE, { offerId: careToolId('Two more fit at our table') }),
    'To be confirmed by Okonkwo',
  ],
  [
    'accepting a care swap',
    () =>
      navigate(routes.SWAP_ACCEPTANCE_STACK, {
        screen: routes.CARE_SWAP_GIVE,
        params: { careSwapId: careToolId('We live next to the park') },
      }),
    'When will you host?',
  ],

  // Directories
  ['the wizard’s first step', () => navigate(routes.NEW_COMMUNITY_PREVIEW), 'Friend group'],
  [
    'the wizard’s editor',
    () =>
      navigate(routes.NEW_COMMUNITY_STRUCTURE, { ...newSchool, name: 'Oak', type: EDirectoryType.PRESCHOOL }),
    'Flat',
  ],
  [
    'the wizard’s selection',
    () =>
      navigate(routes.NEW_COMMUNITY_SELECTION, {
        ...newSchool,
        communityStructureAsArray: getBaseCommunityStructureForElementary('Oak').traverse(),
      }),
    'Create community',
  ],
  [
    'the tree of a school',
    () => navigate(routes.MANAGE_COMMUNITY_STRUCTURE, { rootId: directoryId('Maplewood Elementary') }),
    'Add grouping',
  ],
  ['the details of a class', editDirectory(ECommunitySheetMode.EDIT_TERMINAL, 'Sunflowers'), 'Invite link'],
  [
    'the details of a grade',
    editDirectory(ECommunitySheetMode.EDIT_MACRO, 'Kindergarten'),
    'Approximate number of families',
  ],
  [
    'the details of a school',
    editDirectory(ECommunitySheetMode.EDIT_ROOT, 'Maplewood Elementary'),
    'Zipcode',
  ],
  ['the grid of families', () => navigate(routes.DIRECTORY), 'Mehta'],
  [
    'the feedback hint',
    async () => {
      await navigate(routes.DIRECTORY);
      fireEvent.press(await screen.findByRole('button', { name: 'Feedback' }));
    },
    'DM Tandrel',
  ],
  ['a promo', () => navigate(routes.DIRECTORY), /Enable notifications|user guide/],
  [
    'the sheet behind a promo',
    () => SheetRegistry.show(EActionSheetIds.INTRODUCE_TANDREL_LEARN_MORE_SHEET),
    'Bring Tandrel to your school',
  ],
  [
    'the community picker',
    () => navigate(routes.DIRECTORY_SELECTION, { ...invitationQuestion, onActionCallBack: () => {} }),
    'Ladybugs',
  ],
  [
    'the ways to invite',
    () => navigate(routes.INVITE_FAMILIES_YOURSELF, { directoryId: directoryId('Sunflowers') }),
    'Invite by email',
  ],
  [
    'the contacts to invite',
    () => navigate(routes.INVITE_CONTACT_SLIDE_FROM_RIGHT, { directoryId: directoryId('Sunflowers') }),
    '+12003000021',
  ],
  [
    'the name of an invited family',
    () =>
      navigate(routes.INVITE_CONTACT_FORM, {
        directory: community('Sunflowers'),
        contact: { fullName: '', phoneNumbers: [] },
        isManuallyEnteredPhoneNumber: true,
      }),
    'What is their name?',
  ],
  [
    'the profile of a school',
    () => navigate(routes.DIRECTORY_PROFILE, { directoryId: directoryId('Sunflowers') }),
    'Front office',
  ],
  [
    'the form of a link',
    () => navigate(routes.DIRECTORY_PROFILE_LINK_FORM, profileEntries()),
    'https://example.com/lunch',
  ],
  [
    'the form of a file',
    () => navigate(routes.DIRECTORY_PROFILE_FILE_FORM, profileEntries()),
    'planting-plan.pdf',
  ],
  ['the Quillet buddy screen', () => navigate(routes.MANAGE_AI_BUDDY_ROLES), 'Become a Quillet buddy'],
  [
    'the Quillet addresses',
    () => navigate(routes.DIRECTORY_SELECTION_FOR_COPYING_NEWSLETTER_EMAIL),
    'Quillet email',
  ],

  // Feed
  ['the form of a new FYI', () => navigate(routes.COMMUNITY_FYI_FORM), 'Make recurring'],
  [
    'the form that edits an FYI',
    () => navigate(routes.COMMUNITY_FYI_FORM_SLIDE_FROM_RIGHT, { fyiId: fyiId('Book fair') }),
    'Delete FYI',
  ],
  ['the form of an update draft', () => navigate(routes.COMMUNITY_FYI_FORM, updateDraft()), 'Publish update'],
  [
    'the descriptions of an update draft',
    () => navigate(routes.COMMUNITY_FYI_DESCRIPTION_DIFF, updateDraft()),
    'Update Description',
  ],
  [
    'the e-mails of the review channel',
    () => navigate(routes.GROUP_CHAT_MESSAGES, { chatId: reviewChannelId() }),
    '2 FYIs extracted',
  ],
  ['the calendar import', () => navigate(routes.IMPORT_GOOGLE_CALENDAR), 'Enable FYI reminders'],
  ['the calendar subscription', () => navigate(routes.SUBSCRIBE_TO_TANDREL_CALENDAR), 'Other calendar'],
  ['the feed', () => navigate(routes.FEED), 'Painting at our place'],
  [
    'the sheet of an FYI',
    () => FYIDetailsSheetManager.show(EActionSheetIds.FYI_DETAILS_FEED, { fyiId: fyiId('Book fair') }),
    'Chat (2 active)',
  ],
  [
    'the FYI hint',
    () => navigate(routes.FEED, { filter: FeedFilter.ACTIVITY_FILTER_OPTIONS[1] }),
    'Anyone can edit.',
  ],

  // Get-togethers
  ['the form of a new get-together', () => navigate(routes.CHAT_BASED_EVENT_CREATION), 'Select invitees'],
  ['the invitee picker', () => navigate(routes.EVENT_WHO_WITH_SLIDE_FROM_RIGHT, {}), 'None selected'],
  [
    'the review of a get-together',
    () =>
      navigate(routes.EVENT_REVIEW, {
        a10yPayload: {
          type: 'R',
          whereIrl: EWhereType.FOOTLOOSE,
          irlSubtype: EIrlSubType.FAMILY_GATHERING,
          description: 'Kite afternoon',
          details: '',
          location: 'North meadow',
          slotDate: '2030-05-04',
          slotStartTime: '15:00',
          timeToBeConfirmed: false,
          visibilitySelections: [{ user: familyId('Osei') }],
        },
      }),
    'Kite afternoon',
  ],
  [
    'the search for a host',
    () => navigate(routes.SEARCH_PAGE, { title: 'Change host', searchType: 'user' }),
    'Change host',
  ],
  [
    'the form that changes a get-together',
    () => navigate(routes.EDIT_EVENT, { eventId: getTogetherId('Planting day') }),
    'Confirm time',
  ],
  [
    'the sheet of a get-together',
    () => EventDetailsSheetManager.show(EActionSheetIds.EVENT_DETAILS_FEED, splashPad()),
    'Edit details',
  ],
  [
    'the sheet of invitees',
    () => EventParticipantsSheetManager.show(EActionSheetIds.EVENT_PARTICIPANTS_FEED, splashPad()),
    'Exit event',
  ],

  // Profile
  ['the own profile', () => navigate(routes.PROFILE, { isSelfUser: true }), 'Two rabbits, Basil and Pepe'],
  [
    'the profile page of a child',
    () => navigate(routes.PROFILE, { isSelfUser: true, selectedMemberId: memberId('Sofia') }),
    'Get to know Sofia',
  ],
  [
    'the profile page of an adult',
    () => navigate(routes.PROFILE, { isSelfUser: true, selectedMemberId: memberId('Elena') }),
    'Vegetarian',
  ],
  [
    'the profile settings',
    async () => {
      await navigate(routes.PROFILE, { isSelfUser: true });
      fireEvent.press(await screen.findByRole('button', { name: 'Settings' }));
    },
    'Log out',
  ],
  ['the profile of a friend', () => navigate(routes.FRIEND_PROFILE, { userId: familyId('Osei') }), 'Send DM'],
  ['the family profile form', () => navigate(routes.FAMILY_MEMBER_FORM, { id: 0 }), 'Any symptoms'],
  [
    'the child profile form',
    () => navigate(routes.CHILD_MEMBER_FORM, { id: memberId('Sofia') }),
    'Delete child member',
  ],
  ['the adult profile form', () => navigate(routes.ADD_ADULT_MEMBER_FORM), 'Enable family account access'],
  [
    'the children of a community',
    () => navigate(routes.MANAGE_CHILD_GROUP, { directoryId: directoryId('Sunflowers') }),
    'Add a child',
  ],
  [
    'the communities of a new child',
    () =>
      navigate(routes.MANAGE_CHILD_GROUPS, {
        data: { name: 'Bo' },
        familyMember: { type: FamilyMemberType.CHILD },
      }),
    "Bo's groups",
  ],
  ['the notification preferences', () => navigate(routes.NOTIFICATION_PREFERENCES), 'Weekly email'],
  ['the feedback sheet', () => navigate(routes.FEEDBACK_SHEET), 'Submit'],
]);
