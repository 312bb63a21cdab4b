export { AVATAR_WIDTH, SenderAvatar } from './SenderAvatar';
export { CardContainer } from './CardContainer';
export { chatCards, type ChatCards } from './chatCards';
export { DefaultChatCardMessage } from './DefaultChatCardMessage';
export { ReadByLabel } from './ReadByLabel';
export { useReadBy } from './useReadBy';
export { useSenderPhotoDetails } from './useSenderPhotoDetails';
