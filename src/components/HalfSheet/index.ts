import { ActionSheet } from './ActionSheet';
import { Choices } from './Choices';
import { RegularSheet } from './RegularSheet';

export type { ActionSheetRef as HalfSheetHandle } from 'react-native-actions-sheet';
export { type SheetHandle, useSheetClosing } from './useSheetClosing';
export { OverSheets } from './useSheetFrame';
export { useSpacerHeight } from './useSpacerHeight';

/**
 * The frames of the panels that rise from the bottom. What opens one depends on where it stands:
 * - in the screen or beside the button that alone opens it: its ref; the pickers of `Button` do even that themselves;
 * - for a row of a list, which may be gone while the sheet is open: `useOpenOverlay`;
 * - once for the whole app, or for somebody who cannot know where it is: `SheetRegistry`, by its id;
 * - in several screens at once, inside each and not over it, as what a card tells in full: `useDetailSheet` in the
 *   sheet, and the managers in `HalfSheetsManager.ts`;
 * - a hint that the host shows or hides by what it knows: the `isVisible` of `NUXSheet`.
 */
export const HalfSheet = { Action: ActionSheet, Choices, Regular: RegularSheet };
