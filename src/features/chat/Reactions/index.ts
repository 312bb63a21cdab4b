export { ReactionSheet } from './ReactionSheet';
export { ReactionsRow } from './ReactionsRow';
export type { PostReaction } from './reactions';
export { usePostReaction } from './usePostReaction';
