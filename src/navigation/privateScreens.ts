/* eslint-disable @typescript-eslint/no-require-imports -- a screen's module is loaded when its route first shows */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ComponentType } from 'react';

import { RouteConstants } from '../constants';
import type { PrivateRoute } from '../routing';

type PrivateScreen = {
  load: () => ComponentType;
  /** The way in; a screen rises from the bottom unless told otherwise. */
  animation?: NativeStackNavigationOptions['animation'];
  initialParams?: object;
};

/** The tabs and all screens that open over them. */
export const privateScreens: Partial<Record<PrivateRoute, PrivateScreen>> = {
  [RouteConstants.private.TABS]: { load: () => require('./TabStack').TabStack, animation: 'fade' },
  [RouteConstants.private.GROUP_CHAT_MESSAGES]: {
    load: () => require('../features/chat/GroupChatMessages/GroupChatMessages').GroupChatMessages,
  },
  [RouteConstants.private.DIRECT_MESSAGES]: {
    load: () => require('../features/chat/DirectMessages/DirectMessages').DirectMessages,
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

  // Directories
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

  // Get-togethers

  // Profile
};
