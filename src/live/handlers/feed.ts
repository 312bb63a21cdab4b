import { allDirectories, FeedDirectoryPill, FeedFilter, RouteConstants } from '../../constants';
import { navigate } from '../../routing';
import type { AppDispatch } from '../../store';
import { AppStateAction } from '../../store/actions';

const filters = { Event: FeedDirectoryPill.EVENTS_ONLY, FYI: FeedDirectoryPill.FYIS };

/** Opens the feed at one item, whatever it was narrowed to before. */
export const openFeedAt = async (
  type: keyof typeof filters,
  { id, startDatetime }: { id: number; startDatetime?: string },
  dispatch: AppDispatch,
) => {
  dispatch(AppStateAction.setSelectedDirectory(allDirectories, false));
  await navigate(RouteConstants.private.FEED, {
    filter: FeedFilter.ACTIVITY_FILTER_OPTIONS.find(({ name }) => name === filters[type]),
    defaultFeedDateLocation: startDatetime,
    defaultFeedItemId: id,
    defaultFeedItemType: type,
  });
};
