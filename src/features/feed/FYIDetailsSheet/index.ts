export { FYIDetailsSheet } from './FYIDetailsSheet';
export { Credit } from './Credit';
export { FYICreatorRow } from './FYICreatorRow';
