import { chatScreen, openChat } from '../../routing';
import type { AppThunk } from '../../store';
import { CareAskAction, CareOfferAction, CareSwapAction } from '../../store/actions';
import { ChatType } from '../../types';
import { lead } from '../inAppAlert';
import type { NotificationActionType, NotificationData } from '../NotificationData';
import { newsOf } from './conversation';
import type { NotificationEventHandler } from './NotificationEventHandler';

const makeCareHandler =
  ({
    updated,
    deleted,
    idOf,
    fetch,
    remove,
    chatType,
  }: {
    updated: NotificationActionType;
    deleted: NotificationActionType;
    idOf: (record: NotificationData) => number | undefined;
    fetch: (id: number) => AppThunk<Promise<{ id: number } | null>>;
    remove: (id: number) => AppThunk;
    chatType: ChatType;
  }): NotificationEventHandler =>
  async (record, dispatch) => {
    const id = idOf(record);

    if (!id) {
      return;
    }

    if (record.actionType === updated) {
      const tool = await dispatch(fetch(id));

      if (tool) {
        const screen = chatScreen[chatType](tool.id);
        await lead(record, dispatch, () => openChat(screen), {
          profilePhoto: record.profileImageUrl,
          ...newsOf(screen),
        });
      }
    } else if (record.actionType === deleted) {
      dispatch(remove(id));
    }
  };

export const CareOfferNotificationHandler = makeCareHandler({
  updated: 'care-offer-updated',
  deleted: 'care-offer-deleted',
  idOf: ({ careOfferId }) => careOfferId,
  fetch: id => CareOfferAction.fetchCareOffer(id),
  remove: id => CareOfferAction.removeCareOffer(id),
  chatType: ChatType.CARE_OFFER,
});

export const CareAskNotificationHandler = makeCareHandler({
  updated: 'care-ask-updated',
  deleted: 'care-ask-deleted',
  idOf: ({ careAskId }) => careAskId,
  fetch: id => CareAskAction.fetchCareAsk(id),
  remove: id => CareAskAction.removeCareAsk(id),
  chatType: ChatType.CARE_ASK,
});

export const CareSwapNotificationHandler = makeCareHandler({
  updated: 'care-swap-updated',
  deleted: 'care-swap-deleted',
  idOf: ({ careSwapId }) => careSwapId,
  fetch: id => CareSwapAction.fetchCareSwap(id),
  remove: id => CareSwapAction.removeCareSwap(id),
  chatType: ChatType.CARE_SWAP,
});
