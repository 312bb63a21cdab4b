/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import { RouteConstants } from '../constants';
import type { PrivateRouteParams } from '../routing';

type PrivateScreen = {
  load: () => ComponentType;
  /** The way in; a screen rises from the bottom unless told otherwise. */
  animation?: NativeStackNavigationOptions['animation'];
  initialParams?: object;
};

/** The tabs and all screens that open over them. */
export const privateScreens: Record<keyof PrivateRouteParams, PrivateScreen> = {
  [RouteConstants.private.TABS]: { load: () => require('./TabStack').TabStack, animation: 'fade' },
  [RouteConstants.private.GROUP_CHAT_MESSAGES]: {
    load: () => require('../features/chat/GroupChatMessages/GroupChatMessages').GroupChatMessages,
  },
  [RouteConstants.private.DIRECT_MESSAGES]: {
    load: () => require('../features/chat/DirectMessages/DirectMessages').DirectMessages,
  },
  [RouteConstants.private.EVENT_MESSAGES]: {
    load: () => require('../features/chat/EventMessages/MessagingScreen').MessagingScreen,
  },
  [RouteConstants.private.FYI_MESSAGING]: {
    load: () => require('../features/chat/FyiMessaging/FyiMessaging').FyiMessaging,
  },
  [RouteConstants.private.GROUP_CHAT_CREATION]: {
    load: () => require('../features/chat/GroupChatCreation/GroupChatCreation').GroupChatCreation,
  },
  [RouteConstants.private.GROUP_CHAT_CREATION_ADD_TOPIC]: {
    load: () =>
      require('../features/chat/GroupChatCreation/GroupChatCreationAddTopic').GroupChatCreationAddTopic,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.GROUP_CHAT_SETTINGS]: {
    load: () => require('../features/chat/GroupChatSettings/GroupChatSettings').GroupChatSettings,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.GROUP_CHAT_EDIT_PARTICIPANTS]: {
    load: () => require('../features/chat/GroupChatEdit/GroupChatEditParticipants').GroupChatEditParticipants,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.GROUP_CHAT_EDIT_TOPIC]: {
    load: () => require('../features/chat/GroupChatEdit/GroupChatEditTopic').GroupChatEditTopic,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.DIRECT_MESSAGE_CHAT_SETTINGS]: {
    load: () => require('../features/chat/DmChatSettings/DmChatSettings').DmChatSettings,
  },

  // Care
  [RouteConstants.private.CARE_ASK_STACK]: {
    load: () => require('../features/care/creation/flowStacks').CareAskFlowStack,
  },
  [RouteConstants.private.CARE_OFFER_STACK]: {
    load: () => require('../features/care/creation/flowStacks').CareOfferFlowStack,
  },
  [RouteConstants.private.SWAP_STACK]: {
    load: () => require('../features/care/creation/flowStacks').SwapFlowStack,
  },
  [RouteConstants.private.CARE_ASK_MESSAGES]: {
    load: () => require('../features/care/CareChat/careChatScreens').CareAskMessaging,
  },
  [RouteConstants.private.CARE_OFFER_MESSAGES]: {
    load: () => require('../features/care/CareChat/careChatScreens').CareOfferMessaging,
  },
  [RouteConstants.private.CARE_SWAP_MESSAGES]: {
    load: () => require('../features/care/CareChat/careChatScreens').CareSwapMessaging,
  },
  [RouteConstants.private.CARE_ASK_ACCEPTANCE]: {
    load: () => require('../features/care/acceptance/acceptanceScreens').CareAskAcceptance,
  },
  [RouteConstants.private.CARE_OFFER_ACCEPTANCE]: {
    load: () => require('../features/care/acceptance/acceptanceScreens').CareOfferAcceptance,
  },
  [RouteConstants.private.SWAP_ACCEPTANCE_STACK]: {
    load: () => require('../features/care/acceptance/SwapAcceptFlowStack').SwapAcceptFlowStack,
  },

  // Directories
  [RouteConstants.private.NEW_COMMUNITY_PREVIEW]: {
    load: () =>
      require('../features/directories/CommunityPreviewScreen/CommunityPreviewScreen').CommunityPreviewScreen,
  },
  [RouteConstants.private.NEW_COMMUNITY_STRUCTURE]: {
    load: () =>
      require('../features/directories/CommunityStructureScreen/CommunityStructureScreen')
        .CommunityStructureScreen,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.NEW_COMMUNITY_SELECTION]: {
    load: () =>
      require('../features/directories/CommunitySelectionScreen/CommunitySelectionScreen')
        .CommunitySelectionScreen,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.MANAGE_COMMUNITY_STRUCTURE]: {
    load: () =>
      require('../features/directories/ManageCommunityStructureScreen/ManageCommunityStructureScreen')
        .ManageCommunityStructureScreen,
  },
  [RouteConstants.private.COMMUNITY_DETAILS]: {
    load: () =>
      require('../features/directories/CommunityDetailsScreen/CommunityDetailsScreen').CommunityDetailsScreen,
  },
  [RouteConstants.private.DIRECTORY_SELECTION]: {
    load: () =>
      require('../features/directories/DirectorySelectionScreen/DirectorySelectionScreen')
        .DirectorySelectionScreen,
    initialParams: { showBackButton: false },
  },
  [RouteConstants.private.DIRECTORY_SELECTION_SLIDE_FROM_RIGHT]: {
    load: () =>
      require('../features/directories/DirectorySelectionScreen/DirectorySelectionScreen')
        .DirectorySelectionScreen,
    animation: 'slide_from_right',
    initialParams: { showBackButton: true },
  },
  [RouteConstants.private.INVITE_FAMILIES_YOURSELF]: {
    load: () =>
      require('../features/directories/InviteFamiliesYourselfScreen/InviteFamiliesYourselfScreen')
        .InviteFamiliesYourselfScreen,
    initialParams: { showBackButton: false },
  },
  [RouteConstants.private.INVITE_FAMILIES_YOURSELF_SLIDE_FROM_RIGHT]: {
    load: () =>
      require('../features/directories/InviteFamiliesYourselfScreen/InviteFamiliesYourselfScreen')
        .InviteFamiliesYourselfScreen,
    animation: 'slide_from_right',
    initialParams: { showBackButton: true },
  },
  [RouteConstants.private.INVITE_CONTACT]: {
    load: () => require('../features/directories/InviteContact/InviteContact').InviteContact,
  },
  [RouteConstants.private.INVITE_CONTACT_SLIDE_FROM_RIGHT]: {
    load: () => require('../features/directories/InviteContact/InviteContact').InviteContactSlideFromRight,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.INVITE_CONTACT_FORM]: {
    load: () => require('../features/directories/InviteContactForm/InviteContactForm').InviteContactForm,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.DIRECTORY_PROFILE]: {
    load: () =>
      require('../features/directories/DirectoryProfileScreen/DirectoryProfileScreen').DirectoryProfileScreen,
  },
  [RouteConstants.private.DIRECTORY_PROFILE_LINK_FORM]: {
    load: () => require('../features/directories/profileForms/LinkFormScreen').LinkFormScreen,
  },
  [RouteConstants.private.DIRECTORY_PROFILE_FILE_FORM]: {
    load: () => require('../features/directories/profileForms/FileFormScreen').FileFormScreen,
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
  },
  [RouteConstants.private.COMMUNITY_FYI_FORM_SLIDE_FROM_RIGHT]: {
    load: () => require('../features/feed/FYIDetailsForm/FYIDetailsForm').FYIDetailsForm,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.COMMUNITY_FYI_DESCRIPTION_DIFF]: {
    load: () => require('../features/feed/FyiDescriptionDiff/FyiDescriptionDiff').FyiDescriptionDiff,
  },
  [RouteConstants.private.IMPORT_GOOGLE_CALENDAR]: {
    load: () =>
      require('../features/feed/ImportGoogleCalendarScreen/ImportGoogleCalendarScreen')
        .ImportGoogleCalendarScreen,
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
  },
  [RouteConstants.private.EVENT_WHO_WITH_SLIDE_FROM_RIGHT]: {
    load: () => require('../features/get-togethers/WhoWithScreen/WhoWithScreen').WhoWithScreen,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.CHAT_BASED_EVENT_WHO_WITH]: {
    load: () => require('../features/get-togethers/WhoWithScreen/WhoWithScreen').WhoWithScreen,
  },
  [RouteConstants.private.EVENT_REVIEW]: {
    load: () => require('../features/get-togethers/EventReviewScreen/EventReviewScreen').EventReviewScreen,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.SEARCH_PAGE]: {
    load: () => require('../features/get-togethers/SearchPage/SearchPage').SearchPage,
  },
  [RouteConstants.private.EDIT_EVENT]: {
    load: () => require('../features/get-togethers/EditEventForm/EditEventForm').EditEventForm,
  },

  // Profile
  [RouteConstants.private.FRIEND_PROFILE]: {
    load: () => require('../features/profile/SelfProfileScreen/SelfProfileScreen').SelfProfileScreen,
  },
  [RouteConstants.private.FAMILY_MEMBER_FORM]: {
    load: () => require('../features/profile/FamilyFormScreen/FamilyFormScreen').FamilyFormScreen,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.CHILD_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/ChildMemberFormScreen/ChildMemberFormScreen').ChildMemberFormScreen,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.ADULT_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/AdultMemberFormScreen/AdultMemberFormScreen').AdultMemberFormScreen,
    animation: 'slide_from_right',
  },
  [RouteConstants.private.ADD_CHILD_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/ChildMemberFormScreen/ChildMemberFormScreen').ChildMemberFormScreen,
  },
  [RouteConstants.private.ADD_ADULT_MEMBER_FORM]: {
    load: () =>
      require('../features/profile/AdultMemberFormScreen/AdultMemberFormScreen').AdultMemberFormScreen,
  },
  [RouteConstants.private.MANAGE_CHILD_GROUP]: {
    load: () => require('../features/profile/ChildCommunities/ManageChildGroup').ManageChildGroup,
  },
  [RouteConstants.private.MANAGE_CHILD_GROUPS]: {
    load: () => require('../features/profile/ChildCommunities/ManageChildGroups').ManageChildGroups,
    animation: 'slide_from_right',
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
