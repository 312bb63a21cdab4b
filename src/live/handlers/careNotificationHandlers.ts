import { RouteConstants } from '../../constants';
import { keepForms } from '../../routing';
import type { AppThunk } from '../../store';
import { CareAskAction, CareOfferAction, CareSwapAction } from '../../store/actions';
import { lead } from '../inAppAlert';
import type { NotificationActionType, NotificationData } from '../NotificationData';
import type { NotificationEventHandler } from './NotificationEventHandler';

const makeCareHandler =
  ({
    updated,
    deleted,
    idOf,
    fetch,
    remove,
    route,
    idParam,
  }: {
    updated: NotificationActionType;
    deleted: NotificationActionType;
    idOf: (record: NotificationData) => number | undefined;
    fetch: (id: number) => AppThunk<Promise<{ id: number } | null>>;
    remove: (id: number) => AppThunk;
    route: string;
    idParam: string;
  }): NotificationEventHandler =>
  async (record, dispatch, _getState, navigation) => {
    const id = idOf(record);

    if (!id) {
      return;
    }

    if (record.actionType === updated) {
      const tool = await dispatch(fetch(id));

      if (tool) {
        await lead(record, dispatch, () => keepForms(navigation).navigate(route, { [idParam]: tool.id }), {
          profilePhoto: record.profileImageUrl,
        });
      }
    } else if (record.actionType === deleted) {
      dispatch(remove(id));
    }
  };

const { CARE_ASK_MESSAGES, CARE_OFFER_MESSAGES, CARE_SWAP_MESSAGES } = RouteConstants.private;

export const CareOfferNotificationHandler = makeCareHandler({
  updated: 'care-offer-updated',
  deleted: 'care-offer-deleted',
  idOf: ({ careOfferId }) => careOfferId,
  fetch: id => CareOfferAction.fetchCareOffer(id),
  remove: id => CareOfferAction.removeCareOffer(id),
  route: CARE_OFFER_MESSAGES,
  idParam: 'offerId',
});

export const CareAskNotificationHandler = makeCareHandler({
  updated: 'care-ask-updated',
  deleted: 'care-ask-deleted',
  idOf: ({ careAskId }) => careAskId,
  fetch: id => CareAskAction.fetchCareAsk(id),
  remove: id => CareAskAction.removeCareAsk(id),
  route: CARE_ASK_MESSAGES,
  idParam: 'careAskId',
});

export const CareSwapNotificationHandler = makeCareHandler({
  updated: 'care-swap-updated',
  deleted: 'care-swap-deleted',
  idOf: ({ careSwapId }) => careSwapId,
  fetch: id => CareSwapAction.fetchCareSwap(id),
  remove: id => CareSwapAction.removeCareSwap(id),
  route: CARE_SWAP_MESSAGES,
  idParam: 'swapId',
});
