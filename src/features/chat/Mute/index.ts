export { MuteAction } from './MuteAction';
export { MuteOverlay } from './MuteActionSheet';
export { useMuteAction } from './useMuteAction';
