import { SheetManager, type Sheets } from 'react-native-actions-sheet';

import type { EActionSheetIds } from '../constants';

declare module 'react-native-actions-sheet' {
  interface Sheets {
    [EActionSheetIds.SHARE_SHEET]: {
      payload: { isGlobalPlusBtn?: boolean; groupChatId?: number };
      returnValue: undefined;
    };
  }
}

/** Named each time, or a sheet that is asked for while another closes would open inside the closing one. */
const context = 'global';

/** Opens and closes half sheets by their ids. Each sheet's file tells `Sheets` what it takes and gives back. */
export const SheetRegistry = {
  /** Resolves when the sheet has closed again. */
  show: <Id extends keyof Sheets>(
    id: Id,
    payload?: Sheets[Id]['payload'],
  ): Promise<Sheets[Id]['returnValue']> => SheetManager.show(id, { payload, context }),

  /** Resolves once the sheet is gone; at once when it was not open. */
  hide: async <Id extends keyof Sheets>(id: Id, returnValue?: Sheets[Id]['returnValue']): Promise<void> => {
    const sheet = SheetManager.get(id, context)?.current;

    if (!sheet?.isOpen()) return;

    const closed = SheetManager.hide(id, { payload: returnValue, context });
    // A sheet that its host mounts itself listens to its handle only.
    sheet.hide(returnValue as never);
    await closed;
  },
};
