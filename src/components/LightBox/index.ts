export { LightBox } from './LightBox';
export { ListLayer } from './ListLayer';
export { ModalLayer } from './ModalLayer';
export { Portal, PortalHost } from './Portal';
export { useCloseOnNavigation } from './useCloseOnNavigation';
