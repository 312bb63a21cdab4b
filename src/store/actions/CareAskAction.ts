import { BackendService, type CareSlotChoice } from '../../services';
import { select } from '../selectors';
import { careAskSlice } from '../slices';
import { makeCareToolActions } from './careToolActions';

const actions = makeCareToolActions({
  counter: 'careAskNsVersion',
  byId: select.careAsks.byId,
  a10yIdsOf: ({ a10y }) => [a10y],

  add: (payload, before) => careAskSlice.actions.addCareAsk(payload, before.careAsks),
  set: (tools, before) => careAskSlice.actions.setCareAsks(tools, before.careAsks),
  drop: careAskSlice.actions.deleteCareAsk,

  requestList: () => BackendService.getCareAsks(),
  request: id => BackendService.getCareAsk(id),
  requestCreation: BackendService.createCareAsk,
  requestUpdate: BackendService.updateCareAsk,
  requestDeletion: id => BackendService.deleteCareAsk(id),
});

export const CareAskAction = {
  createCareAsk: actions.create,
  fetchCareAsk: actions.fetch,
  fetchCareAsks: actions.fetchAll,
  updateCareAsk: actions.update,
  deleteCareAsk: actions.delete,
  saveCareAsk: actions.save,
  removeCareAsk: actions.remove,
  fulfillCareAsk: (id: number, choice: CareSlotChoice, key?: string) =>
    actions.store(id, () => BackendService.fulfillCareAsk(id, choice, key)),
};
