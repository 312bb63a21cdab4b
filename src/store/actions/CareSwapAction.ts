import { heldBack } from '../../errors';
import { BackendService, type CareAcceptance } from '../../services';
import type { SlotOption } from '../../types';
import { isSameSlot, splitSwapSlots, type CareChoice, type ResolvedCareTool } from '../model';
import { select } from '../selectors';
import { careSwapSlice } from '../slices';
import type { AppThunk } from '../types';
import { makeCareToolActions } from './careToolActions';

const actions = makeCareToolActions({
  counter: 'careSwapNsVersion',
  byId: select.careSwaps.byId,
  a10yIdsOf: ({ requestA10y, offerA10y }) => [requestA10y, offerA10y],

  add: (payload, before) => careSwapSlice.actions.addCareSwap(payload, before.careSwaps),
  set: (tools, before) => careSwapSlice.actions.setCareSwaps(tools, before.careSwaps),
  drop: careSwapSlice.actions.deleteCareSwap,

  requestList: () => BackendService.getCareSwaps(),
  request: id => BackendService.getCareSwap(id),
  requestCreation: BackendService.createCareSwap,
  requestUpdate: BackendService.updateCareSwap,
  requestDeletion: id => BackendService.deleteCareSwap(id),
});

const toAcceptance = ({ slot, ...times }: CareChoice, slots: readonly SlotOption[]): CareAcceptance => {
  const slotId = slots.find(option => isSameSlot(option, slot))?.id;
  if (!slotId) throw heldBack('This time is no longer on offer. Please choose another.');

  return { slotId, slotDate: slot.slotDate, ...times };
};

export const CareSwapAction = {
  createCareSwap: actions.create,
  fetchCareSwap: actions.fetch,
  fetchCareSwaps: actions.fetchAll,
  updateCareSwap: actions.update,
  deleteCareSwap: actions.delete,
  saveCareSwap: actions.save,
  removeCareSwap: actions.remove,
  /** `offer` is the slot taken in return, if any. The backend wants the ids that the slots have now. */
  fulfillCareSwap:
    (
      id: number,
      request: CareChoice,
      offer: CareChoice | null,
      key?: string,
    ): AppThunk<Promise<ResolvedCareTool | null>> =>
    async dispatch => {
      const newest = await dispatch(actions.fetch(id));
      const { requestSlots, offerSlots } = splitSwapSlots(newest?.slotOptions);
      const given = toAcceptance(request, requestSlots);
      const taken = offer && toAcceptance(offer, offerSlots);

      return dispatch(actions.store(id, () => BackendService.fulfillCareSwap(id, given, taken, key)));
    },
};
