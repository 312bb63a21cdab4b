export { FeedList } from './FeedList';
export { FlowingText } from './FlowingText';
export { FYICard, FYICardId, Tag } from './FYICard';
export { Credit, FYICreatorRow, FYIDetailsSheet } from './FYIDetailsSheet';
export { useFeed } from './useFeed';
