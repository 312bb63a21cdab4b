import { BackendService, type CareAcceptance } from '../../services';
import { select } from '../selectors';
import { careSwapSlice } from '../slices';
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

export const CareSwapAction = {
  createCareSwap: actions.create,
  fetchCareSwap: actions.fetch,
  fetchCareSwaps: actions.fetchAll,
  updateCareSwap: actions.update,
  deleteCareSwap: actions.delete,
  saveCareSwap: actions.save,
  removeCareSwap: actions.remove,
  /** `offer` is the slot taken in return, if any. */
  fulfillCareSwap: (id: number, request: CareAcceptance, offer: CareAcceptance | null, key?: string) =>
    actions.store(id, () => BackendService.fulfillCareSwap(id, request, offer, key)),
};
