export { ChatView } from './ChatView';
export { ChatViewComposer, type ComposerHandle, type DeliveredMessage } from './ChatViewComposer';
export { DefaultChatViewFooterInputBtn } from './DefaultChatViewFooterInputBtn';
export { ToolChatHeader } from './ToolChatHeader';
