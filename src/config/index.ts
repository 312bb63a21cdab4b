export { apiConfig } from './apiConfig';
export { appConfig } from './appConfig';
export { Environment } from './Environment';
export { isIOS17OrHigher } from './isIOS17OrHigher';
