import { AppConstants } from '../constants';
import { CommonUtil } from './CommonUtil';
import { EModalName, ModalManager } from './ModalManager';

const MINIMUM_DISPLAY_TIME = 2 * AppConstants.MODAL_MINIMUM_DISPLAY_TIME;

/** The latest `show`. Hiding keeps it, so a late second `hide` does not wait. */
let displayDate: number | undefined;

const show = () => {
  displayDate = Date.now();
  ModalManager.toggle(EModalName.NETWORK_SPINNER, true);
};

const hideNow = () => ModalManager.toggle(EModalName.NETWORK_SPINNER, false);

const hide = async () => {
  const elapsed = displayDate === undefined ? 0 : Date.now() - displayDate;
  if (elapsed > 0 && elapsed < MINIMUM_DISPLAY_TIME) await CommonUtil.sleep(MINIMUM_DISPLAY_TIME - elapsed);
  hideNow();
};

/** Settles as `run` does, but only after the spinner is gone. */
const wrap = async <Result>(run: () => Promise<Result>): Promise<Result> => {
  show();
  try {
    return await run();
  } finally {
    await hide();
  }
};

/** The one full-screen spinner, up for long enough not to flash. Overlapping requests share it. */
export const GlobalSpinner = { show, hide, hideNow, wrap };
