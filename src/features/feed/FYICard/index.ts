export { FYICard, FYICardId } from './FYICard';
export { Tag } from './Tag';
