export { FeedList } from './FeedList';
export { FYICard, FYICardId, Tag } from './FYICard';
export { FYIDetailsSheet } from './FYIDetailsSheet';
export { useFeed } from './useFeed';
