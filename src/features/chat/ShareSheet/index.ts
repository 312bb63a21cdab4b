export { PlusSheetButton } from './PlusSheetButton';
