export { ChatView } from './ChatView';
export { ChatViewComposer } from './ChatViewComposer';
export { DefaultChatViewFooterInputBtn } from './DefaultChatViewFooterInputBtn';
export { ToolChatHeader } from './ToolChatHeader';
