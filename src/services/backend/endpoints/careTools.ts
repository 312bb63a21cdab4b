import type {
  CareAsk,
  CareOffer,
  SlotOption,
  CareSwap,
  CareSwapSlot,
  ItemEnvelope,
  ListEnvelope,
} from '../../../types';
import { ApiPaths } from '../ApiPaths';
import { api, route } from '../client';

/** As the care forms build it. */
type CareToolBody<Slot> = {
  id?: number;
  details?: string | null;
  slotOptions: Slot[];
  parentGroupChat?: number | null;
};

type CareAskBody = CareToolBody<SlotOption>;
type CareOfferBody = CareToolBody<SlotOption>;
type CareSwapBody = CareToolBody<CareSwapSlot>;

/** When a family that accepts a care tool gives or takes care. */
export type CareSlotChoice = { slotDate: string; slotStartTime: string; slotEndTime?: string | null };

export type CareAcceptance = CareSlotChoice & { slotId: number };

const ofUser = (userId?: number) => ({ user_id: userId ?? '' });

export const careTools = {
  getCareAsks: (userId?: number) => api.get<ListEnvelope<CareAsk>>(ApiPaths.CARE_ASKS, ofUser(userId)),

  getCareAsk: (careAskId: number) => api.get<ItemEnvelope<CareAsk>>(route(ApiPaths.CARE_ASK, { careAskId })),

  createCareAsk: (careAsk: CareAskBody, key?: string) =>
    api.post<ItemEnvelope<CareAsk>>(ApiPaths.CARE_ASKS, careAsk, key),

  updateCareAsk: (careAskId: number, careAsk: CareAskBody) =>
    api.put<ItemEnvelope<CareAsk>>(route(ApiPaths.CARE_ASK, { careAskId }), careAsk),

  deleteCareAsk: (careAskId: number) => api.remove(route(ApiPaths.CARE_ASK, { careAskId })),

  fulfillCareAsk: (
    careAskId: number,
    { slotDate, slotStartTime, slotEndTime }: CareSlotChoice,
    key?: string,
  ) =>
    api.post<ItemEnvelope<CareAsk>>(
      route(ApiPaths.FULFILL_CARE_ASKS, { careAskId }),
      { slotDate, slotStartTime, ...(slotEndTime ? { slotEndTime } : undefined) },
      key,
    ),

  getCareOffers: (userId?: number) => api.get<ListEnvelope<CareOffer>>(ApiPaths.CARE_OFFERS, ofUser(userId)),

  getCareOffer: (offerId: number) =>
    api.get<ItemEnvelope<CareOffer>>(route(ApiPaths.CARE_OFFER, { offerId })),

  createCareOffer: (careOffer: CareOfferBody, key?: string) =>
    api.post<ItemEnvelope<CareOffer>>(ApiPaths.CARE_OFFERS, careOffer, key),

  updateCareOffer: (offerId: number, careOffer: CareOfferBody) =>
    api.put<ItemEnvelope<CareOffer>>(route(ApiPaths.CARE_OFFER, { offerId }), careOffer),

  deleteCareOffer: (offerId: number) => api.remove(route(ApiPaths.CARE_OFFER, { offerId })),

  /** Unlike an ask's, an offer's end time is always sent, as null when there is none. */
  fulfillCareOffer: (
    offerId: number,
    { slotDate, slotStartTime, slotEndTime }: CareSlotChoice,
    key?: string,
  ) =>
    api.post<ItemEnvelope<CareOffer>>(
      route(ApiPaths.FULFILL_CARE_OFFER, { offerId }),
      { slotDate, slotStartTime, slotEndTime: slotEndTime || null },
      key,
    ),

  getCareSwaps: (userId?: number) => api.get<ListEnvelope<CareSwap>>(ApiPaths.CARE_SWAPS, ofUser(userId)),

  getCareSwap: (swapId: number) => api.get<ItemEnvelope<CareSwap>>(route(ApiPaths.CARE_SWAP, { swapId })),

  createCareSwap: (careSwap: CareSwapBody, key?: string) =>
    api.post<ItemEnvelope<CareSwap>>(ApiPaths.CARE_SWAPS, careSwap, key),

  updateCareSwap: (swapId: number, careSwap: CareSwapBody) =>
    api.put<ItemEnvelope<CareSwap>>(route(ApiPaths.CARE_SWAP, { swapId }), careSwap),

  deleteCareSwap: (swapId: number) => api.remove(route(ApiPaths.CARE_SWAP, { swapId })),

  /** `offer` is null when the accepting family takes no care in return. */
  fulfillCareSwap: (swapId: number, request: CareAcceptance, offer: CareAcceptance | null, key?: string) =>
    api.post<ItemEnvelope<CareSwap>>(route(ApiPaths.FULFILL_CARE_SWAPS, { swapId }), { offer, request }, key),
};
