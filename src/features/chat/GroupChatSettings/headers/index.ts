import { CareAskHeader, CareOfferHeader, CareSwapHeader } from './CareHeaders';
import { DefaultGroupChatHeader } from './DefaultGroupChatHeader';
import { EventHeader, FyiHeader } from './ToolHeaders';

/** What a chat is about, at the top of its settings. */
export const GroupChatHeader = {
  Default: DefaultGroupChatHeader,
  Event: EventHeader,
  Fyi: FyiHeader,
  CareAsk: CareAskHeader,
  CareOffer: CareOfferHeader,
  CareSwap: CareSwapHeader,
};
