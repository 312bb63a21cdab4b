export { CardContainer } from './CardContainer';
export { chatCards, type ChatCards } from './chatCards';
export { ContextMenuAdminChatCardPreview } from './ContextMenuAdminChatCardPreview';
export { DefaultChatCardMessage } from './DefaultChatCardMessage';
export { PlainPostCard } from './PlainPostCard';
export { useReadBy } from './useReadBy';
export { useSenderPhotoDetails } from './useSenderPhotoDetails';
