import { BackendService, type CareSlotChoice } from '../../services';
import { select } from '../selectors';
import { careOfferSlice } from '../slices';
import { makeCareToolActions } from './careToolActions';

const actions = makeCareToolActions({
  counter: 'careOfferNsVersion',
  byId: select.careOffers.byId,
  a10yIdsOf: ({ a10y }) => [a10y],

  add: (payload, before) => careOfferSlice.actions.addCareOffer(payload, before.careOffers),
  set: (tools, before) => careOfferSlice.actions.setCareOffers(tools, before.careOffers),
  drop: careOfferSlice.actions.deleteCareOffer,

  requestList: () => BackendService.getCareOffers(),
  request: id => BackendService.getCareOffer(id),
  requestCreation: BackendService.createCareOffer,
  requestUpdate: BackendService.updateCareOffer,
  requestDeletion: id => BackendService.deleteCareOffer(id),
});

export const CareOfferAction = {
  createCareOffer: actions.create,
  fetchCareOffer: actions.fetch,
  fetchCareOffers: actions.fetchAll,
  updateCareOffer: actions.update,
  deleteCareOffer: actions.delete,
  saveCareOffer: actions.save,
  removeCareOffer: actions.remove,
  fulfillCareOffer: (id: number, choice: CareSlotChoice, key?: string) =>
    actions.store(id, () => BackendService.fulfillCareOffer(id, choice, key)),
};
