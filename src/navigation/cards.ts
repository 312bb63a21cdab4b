/* eslint-disable @typescript-eslint/no-require-imports -- a card's module is loaded when it first shows */
import type { CardLoaders } from '../routing';

/** What stands behind the names of `getCardComponent`. */
export const cards: CardLoaders = {
  CareAskChat: () => require('../features/care/cards/chatCards').CareAskChatCard,
  CareOfferChat: () => require('../features/care/cards/chatCards').CareOfferChatCard,
  CareSwapChat: () => require('../features/care/cards/chatCards').CareSwapChatCard,
  PhotoPreview: () =>
    require('../features/chat/cards/media/ContextMenuPhotoChatCardPreview').ContextMenuPhotoChatCardPreview,
};
