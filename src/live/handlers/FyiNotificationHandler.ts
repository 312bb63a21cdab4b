import { chatScreen } from '../../routing';
import { CommunityFyiAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { ChatType } from '../../types';
import { lead } from '../inAppAlert';
import { newsOf } from './conversation';
import { openFeedAt } from './feed';
import { loadAndLead } from './loading';
import type { NotificationEventHandler } from './NotificationEventHandler';

/** Community FYIs. */
export const FyiNotificationHandler: NotificationEventHandler = async (record, dispatch, getState) => {
  const { actionType, fyiId } = record;
  const getStored = () => select.communityFyis.byId(getState(), fyiId);

  switch (actionType) {
    case 'fyi-created':
    case 'fyi-updated':
    case 'fyi-deleted':
    case 'fyi-recurrences-created': {
      const isChanged = actionType === 'fyi-updated' || actionType === 'fyi-deleted';
      await loadAndLead(
        record,
        dispatch,
        () => dispatch(CommunityFyiAction.fetchCommunityFyis()).then(getStored),
        fyi =>
          lead(
            record,
            dispatch,
            () => openFeedAt('FYI', fyi, dispatch),
            newsOf(chatScreen[ChatType.FYI](fyi.id)),
          ),
        !isChanged && getStored(),
      );
    }
  }
};
