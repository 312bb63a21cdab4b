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

  // Care

  // Directories

  // Feed

  // Get-togethers

  // Profile
};
