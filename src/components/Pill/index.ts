import { ChatTabPill } from './ChatTabPill';
import { CommunityPill } from './CommunityPill';
import { DirectoryTabPill } from './DirectoryTabPill';
import { FeedTabPill } from './FeedTabPill';

export { closeKeyboard } from './closeKeyboard';
export { ShakingView } from './ShakingView';
export { UnreadDot } from './UnreadDot';
export { useShowPillInstructionalText } from './useShowPillInstructionalText';

export const Pill = { Generic: CommunityPill };
export const TabsPill = { Chat: ChatTabPill, Directory: DirectoryTabPill, Feed: FeedTabPill };
