import type { EActionSheetIds } from '../../../constants';
import { DeviceEvents } from '../../../utils';

export type LinkRequest = {
  dirId: number;
  shouldSaveAppScreenshots: boolean;
  /** Reports its own failure. */
  saveScreenshots: () => Promise<unknown>;
};

export const InviteViaLinkSheetManager = {
  show: (sheetId: EActionSheetIds, request: LinkRequest) =>
    DeviceEvents.emit(sheetId, { ...request, show: true }),
};
