import { RouteConstants, SwapType } from '../../constants';
import type { AppThunk, RootState } from '../../store';
import { CareAskAction, CareOfferAction, CareSwapAction } from '../../store/actions';
import { joinSwapSlots, splitSwapSlots, type ResolvedCareTool } from '../../store/model';
import { select } from '../../store/selectors';
import type { CareToolDraft } from '../../store/slices';
import type { SlotOption } from '../../types';

const { CARE_ASK_MESSAGES, CARE_OFFER_MESSAGES, CARE_SWAP_MESSAGES } = RouteConstants.private;

type Body = CareToolDraft & { slotOptions: SlotOption[] };
type Request = AppThunk<Promise<unknown>>;

/** Where a kind of care tool is kept, how it is changed and where it is talked over. */
export type CareKind = {
  swapType: SwapType;
  draftKey: 'careAskCreation' | 'careOfferCreation' | 'careSwapCreation';
  byId: (state: RootState, id: number | undefined) => ResolvedCareTool | null;
  create: (body: Body) => Request;
  update: (id: number, body: Body) => Request;
  delete: (id: number) => Request;
  chatOf: (
    id: number,
  ) =>
    | { name: typeof CARE_ASK_MESSAGES; params: { careAskId: number } }
    | { name: typeof CARE_OFFER_MESSAGES; params: { offerId: number } }
    | { name: typeof CARE_SWAP_MESSAGES; params: { swapId: number } };
};

export const careAskKind: CareKind = {
  swapType: SwapType.CARE_ASK,
  draftKey: 'careAskCreation',
  byId: select.careAsks.byId,
  create: CareAskAction.createCareAsk,
  update: CareAskAction.updateCareAsk,
  delete: CareAskAction.deleteCareAsk,
  chatOf: careAskId => ({ name: CARE_ASK_MESSAGES, params: { careAskId } }),
};

export const careOfferKind: CareKind = {
  swapType: SwapType.CARE_OFFER,
  draftKey: 'careOfferCreation',
  byId: select.careOffers.byId,
  create: CareOfferAction.createCareOffer,
  update: CareOfferAction.updateCareOffer,
  delete: CareOfferAction.deleteCareOffer,
  chatOf: offerId => ({ name: CARE_OFFER_MESSAGES, params: { offerId } }),
};

const asSwap = (body: Body) => {
  const { requestSlots, offerSlots } = splitSwapSlots(body.slotOptions);

  return { ...body, slotOptions: joinSwapSlots(requestSlots, offerSlots) };
};

export const careSwapKind: CareKind = {
  swapType: SwapType.CARE_SWAP,
  draftKey: 'careSwapCreation',
  byId: select.careSwaps.byId,
  create: body => CareSwapAction.createCareSwap(asSwap(body)),
  update: (id, body) => CareSwapAction.updateCareSwap(id, asSwap(body)),
  delete: CareSwapAction.deleteCareSwap,
  chatOf: swapId => ({ name: CARE_SWAP_MESSAGES, params: { swapId } }),
};
