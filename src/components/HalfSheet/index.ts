import { ActionSheet } from './ActionSheet';
import { Choices } from './Choices';
import { RegularSheet } from './RegularSheet';

export type { ActionSheetRef as HalfSheetHandle } from 'react-native-actions-sheet';
export { type SheetHandle, useSheetClosing } from './useSheetClosing';
export { OverSheets } from './useSheetFrame';
export { useSpacerHeight } from './useSpacerHeight';

export const HalfSheet = { Action: ActionSheet, Choices, Regular: RegularSheet };
