export { ChatView } from './ChatView';
export type { DeliveredMessage } from './ChatViewComposer';
export { DefaultChatViewFooterInputBtn } from './DefaultChatViewFooterInputBtn';
