import type { AppThunk } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import {
  DIRECTORY_SCREEN_ELIGIBLE_PROMOS,
  EPromoManagerScreen,
  FEED_SCREEN_ELIGIBLE_PROMOS,
  type EPromoId,
} from './promoIds';

/** What each tab may show, and the names of its two variables. */
export const promoTabs = {
  [EPromoManagerScreen.DIRECTORY]: {
    eligible: DIRECTORY_SCREEN_ELIGIBLE_PROMOS,
    shown: 'directoryTabPromo',
    isDismissed: 'isDirectoryTabPromoDismissed',
  },
  [EPromoManagerScreen.FEED]: {
    eligible: FEED_SCREEN_ELIGIBLE_PROMOS,
    shown: 'feedTabPromo',
    isDismissed: 'isFeedTabPromoDismissed',
  },
} as const;

/** Until the app quits, no tab that showed this promo shows another. */
export const silenceTabsShowing =
  (id: EPromoId): AppThunk =>
  (dispatch, getState) => {
    for (const { shown, isDismissed } of Object.values(promoTabs)) {
      if (select.appState[shown](getState()) === id) {
        dispatch(AppStateAction.setTempVars({ [isDismissed]: true }));
      }
    }
  };
