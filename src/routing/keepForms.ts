import { RouteConstants } from '../constants';
import { isShowing, type ScreenNavigation } from './navigation';
import { navigationRef } from './navigationRef';

const routes = RouteConstants.private;

/** Closing any other screen could lose what a parent has filled in. */
const closable = new Set<string>([
  routes.TABS,
  routes.GROUP_CHAT_MESSAGES,
  routes.DIRECT_MESSAGES,
  routes.EVENT_MESSAGES,
  routes.FYI_MESSAGING,
  routes.CARE_ASK_MESSAGES,
  routes.CARE_OFFER_MESSAGES,
  routes.CARE_SWAP_MESSAGES,
  routes.GROUP_CHAT_SETTINGS,
  routes.DIRECT_MESSAGE_CHAT_SETTINGS,
  routes.FRIEND_PROFILE,
  routes.DIRECTORY_PROFILE,
]);

type Screens = { index?: number; routes: { name: string; state?: Screens }[] };

const openOverTabs = (screens: Screens | undefined): string[] => {
  const names = screens?.routes.map(({ name }) => name) ?? [];

  return !screens || names.includes(routes.TABS)
    ? names
    : openOverTabs(screens.routes[screens.index ?? 0]?.state);
};

export const isFormOpen = () => !openOverTabs(navigationRef.getRootState()).every(name => closable.has(name));

/**
 * For a screen to which an event leads: it usually opens over its tab, and returning
 * to that would close a form. Over a form, the screen opens on top of it.
 */
export const keepForms = (navigation: ScreenNavigation): ScreenNavigation => {
  if (!isFormOpen()) return navigation;

  return {
    push: (name, params) => navigation.push(name, params),
    navigate: (name, params = {}) => {
      const isTab = name === routes.GROUP_CHAT_LIST || name === routes.DIRECTORY;
      if (!isTab && !isShowing(navigationRef.getCurrentRoute(), name, { ...params })) {
        navigation.push(name, params);
      }
    },
  };
};
