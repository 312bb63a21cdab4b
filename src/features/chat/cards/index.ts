export { ActionCard } from './ActionCard';
export { CardContainer } from './CardContainer';
export { chatCards, type ChatCards } from './chatCards';
export { ContextMenuAdminChatCardPreview } from './ContextMenuAdminChatCardPreview';
export { DescriptionBox, DescriptionFrame } from './DescriptionBox';
export { EventChatCard } from './tools/EventChatCard';
export { Reference } from './tools/Reference';
