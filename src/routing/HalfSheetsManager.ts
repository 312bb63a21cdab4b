import { getSheetStack, SheetManager } from 'react-native-actions-sheet';

import { EActionSheetIds } from '../constants';
import { CommonUtil, DeviceEvents } from '../utils';

const CLOSING_TIME_LIMIT_MS = 1000;

/** Several screens mount a detail sheet of their own; each listens under its sheet's id. */
const hide = (...ids: EActionSheetIds[]) => ids.forEach(id => DeviceEvents.emit(id, { hide: true }));

const show = <Payload>(id: EActionSheetIds, payload: Payload) =>
  DeviceEvents.emit(id, { ...payload, show: true });

export type FyiSheetPayload = { fyiId: number; hideChatEntryPoint?: boolean };
export type EventSheetPayload = { eventId: number; hideChatEntryPoint?: boolean };

export const FYIDetailsSheetManager = {
  show: show<FyiSheetPayload>,
  hideAllDetailsSheets: () =>
    hide(
      EActionSheetIds.FYI_DETAILS_FEED,
      EActionSheetIds.FYI_DETAILS_CHAT_SETTINGS,
      EActionSheetIds.FYI_DETAILS_CHAT,
    ),
};

export const EventDetailsSheetManager = {
  show: show<EventSheetPayload>,
  hideAllDetailsSheets: () =>
    hide(
      EActionSheetIds.EVENT_DETAILS_FEED,
      EActionSheetIds.EVENT_DETAILS_CHAT_SETTINGS,
      EActionSheetIds.EVENT_DETAILS_CHAT,
    ),
};

export const EventParticipantsSheetManager = {
  show: show<Pick<EventSheetPayload, 'eventId'>>,
  hideAll: () =>
    hide(
      EActionSheetIds.EVENT_PARTICIPANTS_CHAT,
      EActionSheetIds.EVENT_PARTICIPANTS_CHAT_SETTINGS,
      EActionSheetIds.EVENT_PARTICIPANTS_FEED,
    ),
};

const countOpen = () => getSheetStack().length;

export const HalfSheetsManager = {
  countOpen,

  hideAll: async () => {
    SheetManager.hideAll();
    FYIDetailsSheetManager.hideAllDetailsSheets();
    EventDetailsSheetManager.hideAllDetailsSheets();
    EventParticipantsSheetManager.hideAll();

    // A sheet that is still sliding away would stay over the screen that the caller opens next.
    const deadline = Date.now() + CLOSING_TIME_LIMIT_MS;

    while (countOpen() > 0 && Date.now() < deadline) {
      await CommonUtil.sleep(20);
      // The window of the last one goes with the next drawing, and until then iOS shows no other.
      if (countOpen() === 0) await CommonUtil.sleep(20);
    }
  },
};
