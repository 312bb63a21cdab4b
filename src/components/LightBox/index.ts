export { LightBox } from './LightBox';
export { PortalHost } from './Portal';
export { useCloseOnBack } from './useCloseOnBack';
export { useCloseOnNavigation } from './useCloseOnNavigation';
