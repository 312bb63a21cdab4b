export { FYIDetailsSheet } from './FYIDetailsSheet';
