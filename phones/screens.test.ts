import { fireEvent, screen } from '@testing-library/react-native/pure';

import { EActionSheetIds, RouteConstants } from '../src/constants';
import {
  EventDetailsSheetManager,
  EventParticipantsSheetManager,
  FYIDetailsSheetManager,
  invitationQuestion,
  navigate,
  SheetRegistry,
} from '../src/routing';
import { chatId, community, directoryId, familyId, fyiId, getTogetherId, reviewChannelId } from './sample';
import { visitAll } from './visits';

const routes = RouteConstants.private;

const splashPad = () => ({ eventId: getTogetherId('Splash pad morning') });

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

  // Directories
  ['the grid of families', () => navigate(routes.DIRECTORY), 'Mehta'],
  [
    'the feedback hint',
    async () => {
      await navigate(routes.DIRECTORY);
      fireEvent.press(await screen.findByRole('button', { name: 'Feedback' }));
    },
    'DM Tandrel',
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
  ['the Quillet buddy screen', () => navigate(routes.MANAGE_AI_BUDDY_ROLES), 'Become a Quillet buddy'],
  [
    'the Quillet addresses',
    () => navigate(routes.DIRECTORY_SELECTION_FOR_COPYING_NEWSLETTER_EMAIL),
    'Quillet email',
  ],

  // Feed
  ['the feed', () => navigate(routes.FEED), 'Painting at our place'],
  [
    'the sheet of an FYI',
    () => FYIDetailsSheetManager.show(EActionSheetIds.FYI_DETAILS_FEED, { fyiId: fyiId('Book fair') }),
    'Chat (2 active)',
  ],

  // Get-togethers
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
]);
