/* eslint-disable @typescript-eslint/no-require-imports -- a card's module is loaded when it first shows */
import type { CardLoaders } from '../routing';

/** What stands behind the names by which a timeline asks for the cards of other features. */
export const cards: CardLoaders = {
  CareAskChat: () => require('../features/care/cards/chatCards').CareAskChatCard,
  CareOfferChat: () => require('../features/care/cards/chatCards').CareOfferChatCard,
  CareSwapChat: () => require('../features/care/cards/chatCards').CareSwapChatCard,
};
