import type { NavigatorScreenParams } from '@react-navigation/native';

import type { FeedFilterEntry, RouteConstants } from '../constants';

type Routes = typeof RouteConstants.private;

export type TabRouteParams = {
  [RouteConstants.private.DIRECTORY]: undefined;
  [RouteConstants.private.FEED]:
    | {
        filter?: FeedFilterEntry;
        /** The day to scroll to. */
        defaultFeedDateLocation?: string;
        /** The item whose sheet opens. */
        defaultFeedItemId?: number;
        defaultFeedItemType?: 'Event' | 'FYI';
      }
    | undefined;
  [RouteConstants.private.GROUP_CHAT_LIST]: undefined;
  [RouteConstants.private.PROFILE]: { isSelfUser: true };
};

type ChatRouteParams = {
  /** Goes into the composer. */
  defaultMessage?: string;
  autoFocusInput?: boolean;
};

/** The tabs and every screen that opens over them. */
export type PrivateRouteParams = {
  [RouteConstants.private.TABS]: NavigatorScreenParams<TabRouteParams> | undefined;
  [RouteConstants.private.GROUP_CHAT_MESSAGES]: ChatRouteParams & { chatId: number; directoryId?: number };
  [RouteConstants.private.DIRECT_MESSAGES]: ChatRouteParams & {
    /** The other family's user id. */
    otherUser: number;
  };
};

export type MainRouteParams = {
  [RouteConstants.auth.AUTH_INTERSTITIAL]: undefined;
  [RouteConstants.private.BOTTOM_NAVIGATOR]: NavigatorScreenParams<PrivateRouteParams> | undefined;
};

export type PrivateRoute = Routes[keyof Routes];
