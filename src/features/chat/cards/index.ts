export { AVATAR_WIDTH, SenderAvatar } from './SenderAvatar';
export { CardContainer } from './CardContainer';
export { chatCards, type ChatCards } from './chatCards';
export { ContextMenuAdminChatCardPreview } from './ContextMenuAdminChatCardPreview';
export { DefaultChatCardMessage } from './DefaultChatCardMessage';
export { PlainPostCard } from './PlainPostCard';
export { ReadByLabel } from './ReadByLabel';
export { useReadBy } from './useReadBy';
export { useSenderPhotoDetails } from './useSenderPhotoDetails';
