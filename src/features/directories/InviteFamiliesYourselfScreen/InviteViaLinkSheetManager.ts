import type { EActionSheetIds } from '../../../constants';
import { DeviceEvents } from '../../../utils';

export type LinkRequest = {
  dirId: number;
  shouldSaveAppScreenshots: boolean;
  /** Reports its own failure, and resolves with whether they are saved. */
  saveScreenshots: () => Promise<boolean>;
};

export const InviteViaLinkSheetManager = {
  show: (sheetId: EActionSheetIds, request: LinkRequest) =>
    DeviceEvents.emit(sheetId, { ...request, show: true }),
};
