import { Action } from './Action';
import { Choices } from './Choices';
import { Regular } from './Regular';

export type { ActionSheetRef as HalfSheetHandle } from 'react-native-actions-sheet';
export { type SheetHandle, useSheetClosing } from './useSheetClosing';
export { useSpacerHeight } from './useSpacerHeight';

export const HalfSheet = { Action, Choices, Regular };
