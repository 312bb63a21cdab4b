export { MuteAction } from './MuteAction';
export { MuteActionSheet } from './MuteActionSheet';
export { useMuteAction, type MuteSheetHandle } from './useMuteAction';
