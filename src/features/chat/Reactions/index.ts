export { ReactionsRow } from './ReactionsRow';
export { usePostReaction } from './usePostReaction';
