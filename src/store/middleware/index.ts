export { createAuthMiddleware } from './createAuthMiddleware';
export { createImagesCachingMiddleware } from './createImagesCachingMiddleware';
export { createPromiseMiddleware } from './createPromiseMiddleware';
export { createThunkMiddleware } from './createThunkMiddleware';
