export { ChatSummary } from './ChatSummary';
export { type LastPost, LastPostLine } from './LastPostLine';
export { CARD_NAME_LENGTH, useLastPost, usePostCount } from './useChatSummary';
