export { LightBox } from './LightBox';
export { Portal, PortalHost } from './Portal';
export { useCloseOnBack } from './useCloseOnBack';
export { useCloseOnNavigation } from './useCloseOnNavigation';
