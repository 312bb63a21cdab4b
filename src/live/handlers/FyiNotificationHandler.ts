import { chatScreen } from '../../routing';
import { CommunityFyiAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';
import { lead } from '../inAppAlert';
import { newsOf } from './conversation';
import { openFeedAt } from './feed';
import type { NotificationEventHandler } from './NotificationEventHandler';

/** Community FYIs. */
export const FyiNotificationHandler: NotificationEventHandler = async (record, dispatch, getState) => {
  switch (record.actionType) {
    case 'fyi-created':
    case 'fyi-updated':
    case 'fyi-deleted':
    case 'fyi-recurrences-created': {
      await dispatch(CommunityFyiAction.fetchCommunityFyis());
      const fyi = select.communityFyis.byId(getState(), record.fyiId);

      if (fyi) {
        const news = newsOf(chatScreen[ChatType.FYI](fyi.id));
        await lead(record, dispatch, () => openFeedAt('FYI', fyi, dispatch), news);
      }
    }
  }
};
