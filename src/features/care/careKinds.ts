import { RouteConstants, SwapType } from '../../constants';
import { chatScreen, navigate, type ChatScreen } from '../../routing';
import type { AppThunk, RootState } from '../../store';
import { CareAskAction, CareOfferAction, CareSwapAction } from '../../store/actions';
import { joinSwapSlots, splitSwapSlots, type ResolvedCareTool } from '../../store/model';
import { select } from '../../store/selectors';
import { ChatType, type SlotOption } from '../../types';

const routes = RouteConstants.private;

/** A care tool while it is being written; the body of the later request. */
export type CareToolDraft = {
  /** Only while a stored tool is edited. */
  id?: number;
  slotOptions: SlotOption[];
  parentGroupChat?: number;
  details?: string;
};

type Request = AppThunk<Promise<unknown>>;

/** Where a kind of care tool is kept, how it is changed and where it is talked over. */
export type CareKind = {
  name: string;
  swapType: SwapType;
  byId: (state: RootState, id: number | undefined) => ResolvedCareTool | null;
  create: (body: CareToolDraft, key: string) => AppThunk<Promise<{ id: number }>>;
  update: (id: number, change: (newest: ResolvedCareTool) => CareToolDraft) => Request;
  delete: (id: number) => Request;
  chatOf: (id: number) => ChatScreen;
  /** Where another family says yes. */
  openAcceptance: (id: number) => Promise<void>;
};

export const careAskKind: CareKind = {
  name: 'care ask',
  swapType: SwapType.CARE_ASK,
  byId: select.careAsks.byId,
  create: CareAskAction.createCareAsk,
  update: CareAskAction.updateCareAsk,
  delete: CareAskAction.deleteCareAsk,
  chatOf: chatScreen[ChatType.CARE_ASK],
  openAcceptance: careAskId => navigate(routes.CARE_ASK_ACCEPTANCE, { careAskId }),
};

export const careOfferKind: CareKind = {
  name: 'care offer',
  swapType: SwapType.CARE_OFFER,
  byId: select.careOffers.byId,
  create: CareOfferAction.createCareOffer,
  update: CareOfferAction.updateCareOffer,
  delete: CareOfferAction.deleteCareOffer,
  chatOf: chatScreen[ChatType.CARE_OFFER],
  openAcceptance: offerId => navigate(routes.CARE_OFFER_ACCEPTANCE, { offerId }),
};

const asSwap = (body: CareToolDraft) => {
  const { requestSlots, offerSlots } = splitSwapSlots(body.slotOptions);

  return { ...body, slotOptions: joinSwapSlots(requestSlots, offerSlots) };
};

export const careSwapKind: CareKind = {
  name: 'care swap',
  swapType: SwapType.CARE_SWAP,
  byId: select.careSwaps.byId,
  create: (body, key) => CareSwapAction.createCareSwap(asSwap(body), key),
  update: (id, change) => CareSwapAction.updateCareSwap(id, newest => asSwap(change(newest))),
  delete: CareSwapAction.deleteCareSwap,
  chatOf: chatScreen[ChatType.CARE_SWAP],
  openAcceptance: careSwapId =>
    navigate(routes.SWAP_ACCEPTANCE_STACK, { screen: routes.CARE_SWAP_GIVE, params: { careSwapId } }),
};
