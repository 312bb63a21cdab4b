export { createAuthMiddleware } from './createAuthMiddleware';
export { createImagesCachingMiddleware } from './createImagesCachingMiddleware';
export { createPromiseMiddleware } from './createPromiseMiddleware';
export { createSentPostsMiddleware } from './createSentPostsMiddleware';
export { createThunkMiddleware } from './createThunkMiddleware';
