export { OverlayHost, useOpenOverlay } from './OverlayHost';
export { useOverlaySheet } from './useOverlaySheet';
