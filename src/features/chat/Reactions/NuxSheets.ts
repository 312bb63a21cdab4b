import { ReactionSheet } from './ReactionSheet';

/** The sheets in the look of a first-use hint that a card can open. */
export const NuxSheets = { Reaction: ReactionSheet };
