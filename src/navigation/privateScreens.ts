/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import type { NavigatorScreenParams } from '@react-navigation/native';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import { RouteConstants } from '../constants';
import type { PrivateRouteParams } from '../routing';

/** Those of a flow's steps stand for the flow. */
type ParamName<Params> =
  Params extends NavigatorScreenParams<infer Steps>
    ? ParamName<Steps[keyof Steps]>
    : Params extends object
      ? keyof Params & string
      : never;

type PrivateScreen<Params> = {
  load: () => ComponentType;
  /** The way in; a screen rises from the bottom unless told otherwise. */
  animation?: NativeStackNavigationOptions['animation'];
  initialParams?: object;
} & ([Params] extends [undefined]
  ? { about?: never }
  : {
      /** The params that say what a screen is and stays about. A function is never the same: always a new screen. */
      about: readonly ParamName<Params>[];
    });

type PrivateScreens = { [Name in keyof PrivateRouteParams]: PrivateScreen<PrivateRouteParams[Name]> };

/** The tabs and all screens that open over them. */
export const privateScreens: PrivateScreens = {
  [RouteConstants.private.TABS]: {
    load: () => require('./TabStack').TabStack,
    animation: 'fade',
    about: [],
  },
  [RouteConstants.private.GROUP_CHAT_MESSAGES]: {
    load: () => require('../features/chat/GroupChatMessages/GroupChatMessages').GroupChatMessages,
    about: ['chatId'],
  },
  [RouteConstants.private.DIRECT_MESSAGES]: {
    load: () => require('../features/chat/DirectMessages/DirectMessages').DirectMessages,
    about: ['otherUser'],
  },
  [RouteConstants.private.EVENT_MESSAGES]: {
    load: () => require('../features/chat/EventMessages/MessagingScreen').MessagingScreen,
    about: ['eventId'],
  },
  [RouteConstants.private.FYI_MESSAGING]: {
    load: () => require('../features/chat/FyiMessaging/FyiMessaging').FyiMessaging,
    about: ['fyiId'],
  },
  [RouteConstants.private.GROUP_CHAT_CREATION]: {
    load: () => require('../features/chat/GroupChatCreation/GroupChatCreation').GroupChatCreation,
    about: [],
  },
  [RouteConstants.private.GROUP_CHAT_CREATION_ADD_TOPIC]: {
    load: () =>
      require('../features/chat/GroupChatCreation/GroupChatCreationAddTopic').GroupChatCreationAddTopic,
    animation: 'slide_from_right',
    about: [],
  },
  [RouteConstants.private.GROUP_CHAT_SETTINGS]: {
    load: () => require('../features/chat/GroupChatSettings/GroupChatSettings').GroupChatSettings,
    animation: 'slide_from_right',
    about: ['chatId'],
  },
  [RouteConstants.private.GROUP_CHAT_EDIT_PARTICIPANTS]: {
    load: () => require('../features/chat/GroupChatEdit/GroupChatEditParticipants').GroupChatEditParticipants,
    animation: 'slide_from_right',
    about: ['chatId'],
  },
  [RouteConstants.private.GROUP_CHAT_EDIT_TOPIC]: {
    load: () => require('../features/chat/GroupChatEdit/GroupChatEditTopic').GroupChatEditTopic,
    animation: 'slide_from_right',
    about: ['chatId'],
  },
  [RouteConstants.private.DIRECT_MESSAGE_CHAT_SETTINGS]: {
    load: () => require('../features/chat/DmChatSettings/DmChatSettings').DmChatSettings,
    about: ['otherUser'],
  },

  // Care
  [RouteConstants.private.CARE_ASK_STACK]: {
    load: () => require('../features/care/creation/flowStacks').CareAskFlowStack,
    about: ['groupChatId', 'careAskId'],
  },
  [RouteConstants.private.CARE_OFFER_STACK]: {
    load: () => require('../features/care/creation/flowStacks').CareOfferFlowStack,
    about: ['groupChatId', 'careOfferId'],
  },
  [RouteConstants.private.SWAP_STACK]: {
    load: () => require('../features/care/creation/flowStacks').SwapFlowStack,
    about: ['groupChatId', 'careSwapId'],
  },
  [RouteConstants.private.CARE_ASK_MESSAGES]: {
    load: () => require('../features/care/CareChat/careChatScreens').CareAskMessaging,
    about: ['careAskId'],
  },
  [RouteConstants.private.CARE_OFFER_MESSAGES]: {
    load: () => require('../features/care/CareChat/careChatScreens').CareOfferMessaging,
    about: ['offerId'],
  },
  [RouteConstants.private.CARE_SWAP_MESSAGES]: {
    load: () => require('../features/care/CareChat/careChatScreens').CareSwapMessaging,
    about: ['swapId'],
  },
  [RouteConstants.private.CARE_ASK_ACCEPTANCE]: {
    load: () => require('../features/care/acceptance/acceptanceScreens').CareAskAcceptance,
    about: ['careAskId'],
  },
  [RouteConstants.private.CARE_OFFER_ACCEPTANCE]: {
    load: () => require('../features/care/acceptance/acceptanceScreens').CareOfferAcceptance,
    about: ['offerId'],
  },
  [RouteConstants.private.SWAP_ACCEPTANCE_STACK]: {
    load: () => require('../features/care/acceptance/SwapAcceptFlowStack').SwapAcceptFlowStack,
    about: ['careSwapId'],
  },

  // Directories
  [RouteConstants.private.NEW_COMMUNITY_PREVIEW]: {
    load: () =>
      require('../features/directories/CommunityPreviewScreen/CommunityPreviewScreen').CommunityPreviewScreen,
    about: [],
  },
  [RouteConstants.private.NEW_COMMUNITY_STRUCTURE]: {
    load: () =>
      require('../features/directories/CommunityStructureScreen/CommunityStructureScreen')
        .CommunityStructureScreen,
    animation: 'slide_from_right',
    about: ['name', 'type'],
  },
  [RouteConstants.private.NEW_COMMUNITY_SELECTION]: {
    load: () =>
      require('../features/directories/CommunitySelectionScreen/CommunitySelectionScreen')
        .CommunitySelectionScreen,
    animation: 'slide_from_right',
    about: ['communityStructureAsArray'],
  },
  [RouteConstants.private.MANAGE_COMMUNITY_STRUCTURE]: {
    load: () =>
      require('../features/directories/ManageCommunityStructureScreen/ManageCommunityStructureScreen')
        .ManageCommunityStructureScreen,
    about: ['rootId'],
  },
  [RouteConstants.private.COMMUNITY_DETAILS]: {
    load: () =>
      require('../features/directories/CommunityDetailsScreen/CommunityDetailsScreen').CommunityDetailsScreen,
    about: ['mode', 'directoryId', 'parentDir'],
  },
  [RouteConstants.private.DIRECTORY_SELECTION]: {
    load: () =>
      require('../features/directories/DirectorySelectionScreen/DirectorySelectionScreen')
        .DirectorySelectionScreen,
    about: ['onActionCallBack'],
  },
  [RouteConstants.private.DIRECTORY_SELECTION_SLIDE_FROM_RIGHT]: {
    load: () =>
      require('../features/directories/DirectorySelectionScreen/DirectorySelectionScreen')
        .DirectorySelectionScreen,
    animation: 'slide_from_right',
    initialParams: { showBackButton: true },
    about: ['onActionCallBack'],
  },
  [RouteConstants.private.INVITE_FAMILIES_YOURSELF]: {
    load: () =>
      require('../features/directories/InviteFamiliesYourselfScreen/InviteFamiliesYourselfScreen')
        .InviteFamiliesYourselfScreen,
    about: ['directoryId', 'returnToKey'],
  },
  [RouteConstants.private.INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT]: {
    load: () =>
      require('../features/directories/InviteFamiliesYourselfScreen/InviteFamiliesYourselfScreen')
        .InviteFamiliesYourselfScreen,
    animation: 'slide_from_right',
    initialParams: { showBackButton: true },
    about: ['directoryId', 'returnToKey'],
  },
  [RouteConstants.private.INVITE_CONTACT]: {
    load: () => require('../features/directories/InviteContact/InviteContact').InviteContact,
    about: ['directoryId', 'returnToKey'],
  },
  [RouteConstants.private.INVITE_CONTACT_SLIDE_FROM_RIGHT]: {
    load: () => require('../features/directories/InviteContact/InviteContact').InviteContactSlideFromRight,
    animation: 'slide_from_right',
    about: ['directoryId', 'returnToKey'],
  },
  [RouteConstants.private.INVITE_CONTACT_FORM]: {
    load: () => require('../features/directories/InviteContactForm/InviteContactForm').InviteContactForm,
    animation: 'slide_from_right',
    about: ['contact', 'directory', 'returnToKey'],
  },
  [RouteConstants.private.DIRECTORY_PROFILE]: {
    load: () =>
      require('../features/directories/DirectoryProfileScreen/DirectoryProfileScreen').DirectoryProfileScreen,
    about: ['directoryId'],
  },
  [RouteConstants.private.DIRECTORY_PROFILE_LINK_FORM]: {
    load: () => require('../features/directories/profileForms/LinkFormScreen').LinkFormScreen,
    about: ['directoryId', 'linkId'],
  },
  [RouteConstants.private.DIRECTORY_PROFILE_FILE_FORM]: {
    load: () => require('../features/directories/profileForms/FileFormScreen').FileFormScreen,
    about: ['directoryId', 'fileId'],
  },
  [RouteConstants.private.MANAGE_AI_BUDDY_ROLES]: {
    load: () =>
      require('../features/directories/ManageAIBuddyRolesScreen/ManageAIBuddyRolesScreen')
        .ManageAIBuddyRolesScreen,
  },
  [RouteConstants.private.DIRECTORY_SELECTION_FOR_COPYING_NEWSLETTER_EMAIL]: {
    load: () =>
      require('../features/directories/DirectorySelectionForCopyingNewsletterEmailScreen/DirectorySelectionForCopyingNewsletterEmailScreen')
        .DirectorySelectionForCopyingNewsletterEmailScreen,
  },

  // Feed
  [RouteConstants.private.COMMUNITY_FYI_FORM]: {
    load: () => require('../features/feed/FYIDetailsForm/FYIDetailsForm').FYIDetailsForm,
    about: ['fyiId', 'directoryId'],
  },
  [RouteConstants.private.COMMUNITY_FYI_FORM_SLIDE_FROM_RIGHT]: {
    load: () => require('../features/feed/FYIDetailsForm/FYIDetailsForm').FYIDetailsForm,
    animation: 'slide_from_right',
    about: ['fyiId', 'directoryId'],
  },
  [RouteConstants.private.COMMUNITY_FYI_DESCRIPTION_DIFF]: {
    load: () => require('../features/feed/FyiDescriptionDiff/FyiDescriptionDiff').FyiDescriptionDiff,
    about: ['fyiId'],
  },
  [RouteConstants.private.IMPORT_GOOGLE_CALENDAR]: {
    load: () =>
      require('../features/feed/ImportGoogleCalendarScreen/ImportGoogleCalendarScreen')
        .ImportGoogleCalendarScreen,
    about: ['directoryId'],
  },
  [RouteConstants.private.SUBSCRIBE_TO_TANDREL_CALENDAR]: {
    load: () =>
      require('../features/feed/SubscribeToTandrelCalendarScreen/SubscribeToTandrelCalendarScreen')
        .SubscribeToTandrelCalendarScreen,
  },

  // Get-togethers
  [RouteConstants.private.CHAT_BASED_EVENT_CREATION]: {
    load: () =>
      require('../features/get-togethers/EventCreationScreen/EventCreationScreen').EventCreationScreen,
    about: ['groupChatId', 'eventFor'],
  },
  [RouteConstants.private.EVENT_WHO_WITH_SLIDE_FROM_RIGHT]: {
    load: () => require('../features/get-togethers/WhoWithScreen/WhoWithScreen').WhoWithScreen,
    animation: 'slide_from_right',
    about: ['a10yId', 'eventData'],
  },
  [RouteConstants.private.CHAT_BASED_EVENT_WHO_WITH]: {
    load: () => require('../features/get-togethers/WhoWithScreen/WhoWithScreen').WhoWithScreen,
    about: ['a10yId', 'eventData'],
  },
  [RouteConstants.private.EVENT_REVIEW]: {
    load: () => require('../features/get-togethers/EventReviewScreen/EventReviewScreen').EventReviewScreen,
    animation: 'slide_from_right',
    about: ['a10yPayload'],
  },
  [RouteConstants.private.SEARCH_PAGE]: {
    load: () => require('../features/get-togethers/SearchPage/SearchPage').SearchPage,
    about: ['onSelect'],
  },
  [RouteConstants.private.EDIT_EVENT]: {
    load: () => require('../features/get-togethers/EditEventForm/EditEventForm').EditEventForm,
    about: ['eventId'],
  },

  // Profile
  [RouteConstants.private.FRIEND_PROFILE]: {
    load: () => require('../features/profile/SelfProfileScreen/SelfProfileScreen').SelfProfileScreen,
    about: ['userId'],
  },
  [RouteConstants.private.FAMILY_MEMBER_FORM]: {
    load: () => require('../features/profile/FamilyFormScreen/FamilyFormScreen').FamilyFormScreen,
    animation: 'slide_from_right',
    about: ['id'],
  },
  [RouteConstants.private.CHILD_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/ChildMemberFormScreen/ChildMemberFormScreen').ChildMemberFormScreen,
    animation: 'slide_from_right',
    about: ['id'],
  },
  [RouteConstants.private.ADULT_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/AdultMemberFormScreen/AdultMemberFormScreen').AdultMemberFormScreen,
    animation: 'slide_from_right',
    about: ['id'],
  },
  [RouteConstants.private.ADD_CHILD_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/ChildMemberFormScreen/ChildMemberFormScreen').ChildMemberFormScreen,
    about: ['preSelectedDirectory'],
  },
  [RouteConstants.private.ADD_ADULT_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/AdultMemberFormScreen/AdultMemberFormScreen').AdultMemberFormScreen,
    about: [],
  },
  [RouteConstants.private.MANAGE_CHILD_GROUP]: {
    load: () => require('../features/profile/ChildCommunities/ManageChildGroup').ManageChildGroup,
    about: ['directoryId'],
  },
  [RouteConstants.private.MANAGE_CHILD_GROUPS]: {
    load: () => require('../features/profile/ChildCommunities/ManageChildGroups').ManageChildGroups,
    animation: 'slide_from_right',
    about: ['id'],
  },
  [RouteConstants.private.NOTIFICATION_PREFERENCES]: {
    load: () =>
      require('../features/profile/NotificationPreferencesScreen/NotificationPreferencesScreen')
        .NotificationPreferencesScreen,
  },
  [RouteConstants.private.FEEDBACK_SHEET]: {
    load: () => require('../features/profile/FeedBackSheet/FeedBackSheet').FeedBackSheet,
  },
};
