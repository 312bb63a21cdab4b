import { EActionSheetIds } from '../constants';
import { handleError } from '../errors';
import { links } from '../platform/links';
import type { AppDispatch, AppThunk } from '../store';
import { UrlUtil } from '../utils';
import { LinkingService } from './LinkingService';
import { SheetRegistry } from './SheetRegistry';

/** Offers the mail apps for the address in a "mailto" link. */
export const openMailClientPicker = async (url: string) => {
  const to = url.split(':').find(part => part.includes('@'));

  if (to) {
    await SheetRegistry.show(EActionSheetIds.MAIL_PICKER, { to });
  }
};

/** Opens an address that the app itself offers, such as a page or a phone number. */
export const openAddress =
  (url: string): AppThunk =>
  dispatch => {
    links.open(url).catch(error => dispatch(handleError(error)));
  };

/** Opens a link that stands in a text; texts come from anybody, so only harmless kinds reach the system. */
export const openLink = (url: string, dispatch: AppDispatch): void => {
  const open = async () => {
    if (UrlUtil.isSupportedLocalLink(url)) {
      await dispatch(LinkingService.openLocalLink(url));
    } else if (/^mailto:/i.test(url)) {
      await openMailClientPicker(url);
    } else if (UrlUtil.isOpenableLink(url)) {
      await links.open(url);
    }
  };

  open().catch(error => dispatch(handleError(error)));
};
