import { allDirectories, FeedDirectoryPill, FeedFilter, RouteConstants } from '../../constants';
import { navigate } from '../../routing';
import type { AppDispatch } from '../../store';
import { AppStateAction } from '../../store/actions';

const filters = { Event: FeedDirectoryPill.EVENTS_ONLY, FYI: FeedDirectoryPill.FYIS };

/** Opens a tab for all communities, whatever it was narrowed to before. */
export const openForAll = async <Name extends Parameters<typeof navigate>[0]>(
  dispatch: AppDispatch,
  ...destination: Parameters<typeof navigate<Name>>
) => {
  dispatch(AppStateAction.setSelectedDirectory(allDirectories, false));
  await navigate(...destination);
};

export const openFeedAt = (
  type: keyof typeof filters,
  { id, startDatetime }: { id: number; startDatetime?: string },
  dispatch: AppDispatch,
) =>
  openForAll(dispatch, RouteConstants.private.FEED, {
    filter: FeedFilter.ACTIVITY_FILTER_OPTIONS.find(({ name }) => name === filters[type]),
    defaultFeedDateLocation: startDatetime,
    defaultFeedItemId: id,
    defaultFeedItemType: type,
  });
