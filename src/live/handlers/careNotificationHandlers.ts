import { chatScreen, openChat } from '../../routing';
import type { AppThunk } from '../../store';
import { CareAskAction, CareOfferAction, CareSwapAction } from '../../store/actions';
import { ChatType } from '../../types';
import { lead } from '../inAppAlert';
import type { NotificationData } from '../NotificationData';
import { newsOf } from './conversation';
import { loadAndLead } from './loading';
import type { NotificationEventHandler } from './NotificationEventHandler';

type CareKind = {
  name: 'care-ask' | 'care-offer' | 'care-swap';
  idOf: (record: NotificationData) => number | undefined;
  fetch: (id: number) => AppThunk<Promise<{ id: number } | null>>;
  remove: (id: number) => AppThunk;
  chatType: ChatType;
};

const makeCareHandler =
  ({ name, idOf, fetch, remove, chatType }: CareKind): NotificationEventHandler =>
  async (record, dispatch) => {
    const { actionType, profileImageUrl: profilePhoto } = record;
    const id = idOf(record);
    if (!id) return;

    if (actionType === `${name}-deleted`) dispatch(remove(id));
    if (actionType !== `${name}-updated`) return;

    const screen = chatScreen[chatType](id);
    await loadAndLead(
      record,
      dispatch,
      () => dispatch(fetch(id)),
      () => lead(record, dispatch, () => openChat(screen), { profilePhoto, ...newsOf(screen) }),
    );
  };

export const CareOfferNotificationHandler = makeCareHandler({
  name: 'care-offer',
  idOf: ({ careOfferId }) => careOfferId,
  fetch: id => CareOfferAction.fetchCareOffer(id),
  remove: id => CareOfferAction.removeCareOffer(id),
  chatType: ChatType.CARE_OFFER,
});

export const CareAskNotificationHandler = makeCareHandler({
  name: 'care-ask',
  idOf: ({ careAskId }) => careAskId,
  fetch: id => CareAskAction.fetchCareAsk(id),
  remove: id => CareAskAction.removeCareAsk(id),
  chatType: ChatType.CARE_ASK,
});

export const CareSwapNotificationHandler = makeCareHandler({
  name: 'care-swap',
  idOf: ({ careSwapId }) => careSwapId,
  fetch: id => CareSwapAction.fetchCareSwap(id),
  remove: id => CareSwapAction.removeCareSwap(id),
  chatType: ChatType.CARE_SWAP,
});
