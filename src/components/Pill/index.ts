import { ChatTabPill } from './ChatTabPill';
import { DirectoryTabPill } from './DirectoryTabPill';
import { FeedTabPill } from './FeedTabPill';
import { GenericPill } from './GenericPill';

export { ShakingView } from './ShakingView';
export { UnreadDot } from './UnreadDot';
export { useShowPillInstructionalText } from './useShowPillInstructionalText';

export const Pill = { Generic: GenericPill };
export const TabsPill = { Chat: ChatTabPill, Directory: DirectoryTabPill, Feed: FeedTabPill };
