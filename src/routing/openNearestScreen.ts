import { CommonActions, type NavigationAction } from '@react-navigation/native';

import { RouteConstants } from '../constants';
import { navigationRef } from './navigationRef';

const { DIRECTORY, GROUP_CHAT_LIST, ...routes } = RouteConstants.private;

/** The tab that comes closest to a screen that does not exist yet. */
const nearestTabs = new Map<string | undefined, string>([
  [routes.GROUP_CHAT_MESSAGES, GROUP_CHAT_LIST],
  [routes.DIRECT_MESSAGES, GROUP_CHAT_LIST],
  [routes.EVENT_MESSAGES, GROUP_CHAT_LIST],
  [routes.CARE_ASK_MESSAGES, GROUP_CHAT_LIST],
  [routes.CARE_OFFER_MESSAGES, GROUP_CHAT_LIST],
  [routes.CARE_SWAP_MESSAGES, GROUP_CHAT_LIST],
  [routes.FYI_MESSAGING, GROUP_CHAT_LIST],
  [routes.FRIEND_PROFILE, DIRECTORY],
]);

/** For a way that no navigator knows: notifications and links may be ahead of the screens. */
export const openNearestScreen = ({ type, payload }: NavigationAction) => {
  const { name } = (payload ?? {}) as { name?: string };
  const tab = nearestTabs.get(name);

  if (tab) {
    navigationRef.dispatch(CommonActions.navigate(tab));
  } else {
    console.warn(`No navigator handles ${type}`, name);
  }
};
