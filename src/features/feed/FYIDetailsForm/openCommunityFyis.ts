import { FeedDirectoryPill, FeedFilter, RouteConstants } from '../../../constants';
import { navigate } from '../../../routing';
import type { AppThunk } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import type { Directory } from '../../../types';

/** Shows the feed, narrowed to the FYIs of one community or grouping. */
export const openCommunityFyis =
  (directory: Directory): AppThunk<Promise<void>> =>
  async dispatch => {
    dispatch(AppStateAction.setSelectedDirectory(directory, false));
    await navigate(RouteConstants.private.FEED, {
      filter: FeedFilter.ACTIVITY_FILTER_OPTIONS.find(({ name }) => name === FeedDirectoryPill.FYIS),
    });
  };
