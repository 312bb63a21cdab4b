import { allActiveChats, allDirectories, RouteConstants } from '../constants';
import type { RootState } from '../store';
import { select } from '../store/selectors';

/** The community that a tab is scoped to goes along with the tab's event. */
export const communityOfTab = (state: RootState, routeName: string) => {
  const unselected = {
    [RouteConstants.private.GROUP_CHAT_LIST as string]: allActiveChats,
    [RouteConstants.private.DIRECTORY as string]: allDirectories,
  }[routeName];

  if (!unselected) return {};

  const directory = select.appState.tabsSelectedDirectory(state) ?? unselected;

  return { directoryName: directory.name, directoryId: directory.id };
};
