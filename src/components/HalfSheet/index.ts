import { Action } from './Action';
import { Regular } from './Regular';

export type { ActionSheetRef as HalfSheetHandle } from 'react-native-actions-sheet';

export const HalfSheet = { Action, Regular };
