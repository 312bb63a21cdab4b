import { CommonActions, StackActions, type NavigationAction } from '@react-navigation/native';
import type { IntlShape } from 'react-intl';

import { EActionSheetIds } from '../constants';
import { handleError } from '../errors';
import { links } from '../platform/links';
import type { AppDispatch } from '../store';
import { UrlUtil } from '../utils';
import { LinkingService } from './LinkingService';
import type { ScreenNavigation } from './navigation';
import { SheetRegistry } from './SheetRegistry';

/** The container will do as well as a screen's navigation object: a text doesn't know where it stands. */
type Navigation = { dispatch(action: NavigationAction): void };

const toScreenNavigation = (navigation: Navigation): ScreenNavigation => ({
  navigate: (name, params) => navigation.dispatch(CommonActions.navigate(name, params)),
  push: (name, params) => navigation.dispatch(StackActions.push(name, params)),
});

/** Offers the mail apps for the address in a "mailto" link. */
export const openMailClientPicker = async (url: string) => {
  const to = url.split(':').find(part => part.includes('@'));

  if (to) {
    await SheetRegistry.show(EActionSheetIds.MAIL_PICKER, { to });
  }
};

/** Opens a link that stands in a text; texts come from anybody, so only harmless kinds reach the system. */
export const openLink = (
  url: string,
  dispatch: AppDispatch,
  navigation: Navigation,
  intl: IntlShape,
): void => {
  const open = async () => {
    if (UrlUtil.isSupportedLocalLink(url)) {
      await dispatch(LinkingService.openLocalLink(url, toScreenNavigation(navigation), intl));
    } else if (/^mailto:/i.test(url)) {
      await openMailClientPicker(url);
    } else if (UrlUtil.isOpenableLink(url)) {
      await links.open(url);
    }
  };

  open().catch(error => dispatch(handleError(error)));
};
