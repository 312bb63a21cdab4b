export { ReactionSheet } from './ReactionSheet';
export { ReactionsRow } from './ReactionsRow';
export { usePostReaction } from './usePostReaction';
