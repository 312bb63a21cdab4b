import { DeviceEvents } from '../../utils';

const SHOW = 'show_sheet_id';
const HIDE = 'hide_sheet_id';

/** Opens and closes the blocking banner sheet, wherever it is mounted. */
export const BannerSheetManager = {
  show: () => DeviceEvents.emit(SHOW, undefined),
  hide: () => DeviceEvents.emit(HIDE, undefined),

  subscribe: (onToggle: (isShown: boolean) => void) => {
    const subscriptions = [
      DeviceEvents.addListener(SHOW, () => onToggle(true)),
      DeviceEvents.addListener(HIDE, () => onToggle(false)),
    ];

    return () => subscriptions.forEach(subscription => subscription.remove());
  },
};
