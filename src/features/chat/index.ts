export { CardContainer, type ChatCards, DescriptionBox, EventChatCard, Reference } from './cards';
export { ChatView, ToolChatHeader } from './ChatView';
