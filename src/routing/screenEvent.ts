import { allActiveChats, allDirectories, RouteConstants } from '../constants';
import type { RootState } from '../store';
import { select } from '../store/selectors';

/** Route parameters may hold functions and records that contain themselves; neither can be sent. */
export const plainValues = (params: object): Record<string, unknown> => {
  const enclosing: unknown[] = [];

  const text = JSON.stringify(params, function (this: unknown, _key, value: unknown) {
    if (typeof value !== 'object' || value === null) {
      return value;
    }

    while (enclosing.length > 0 && enclosing.at(-1) !== this) {
      enclosing.pop();
    }

    if (enclosing.includes(value)) {
      return undefined;
    }

    enclosing.push(value);

    return value;
  });

  return JSON.parse(text) as Record<string, unknown>;
};

/** The community that a tab is scoped to goes along with the tab's event. */
export const communityOfTab = (state: RootState, routeName: string) => {
  const unselected = {
    [RouteConstants.private.GROUP_CHAT_LIST as string]: allActiveChats,
    [RouteConstants.private.DIRECTORY as string]: allDirectories,
  }[routeName];

  if (!unselected) {
    return {};
  }

  const directory = select.appState.tabsSelectedDirectory(state) ?? unselected;

  return { directoryName: directory.name, directoryId: directory.id };
};
