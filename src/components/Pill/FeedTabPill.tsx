import { EDirectoryType, FeedFilter, RouteConstants, type FeedFilterEntry } from '../../constants';
import { useAppDispatch, useAppSelector, useFeedTabCommunity, useParameterizedSelector } from '../../store';
import { AppStateAction } from '../../store/actions';
import { select } from '../../store/selectors';
import { TabPill } from './TabPill';

const row = (filter: FeedFilterEntry, offset: number) => ({ ...filter, offset });

const filters = [
  row(FeedFilter.UPCOMING_ACTIVITY, 0),
  ...FeedFilter.ACTIVITY_FILTER_OPTIONS.map(filter => row(filter, 1)),
  row(FeedFilter.PAST_ACTIVITY, 0),
];

export const FeedTabPill = () => {
  const dispatch = useAppDispatch();
  const community = useFeedTabCommunity();
  const joined = useAppSelector(select.selfUser.directories);
  const administered = useParameterizedSelector(select.selfUser.eligibleDirectoriesNotPartOf, true);
  const selectedFilter = useAppSelector(select.appState.feedTabSelectedFilter);

  return (
    <TabPill
      screenName={RouteConstants.private.FEED}
      community={community}
      communities={[...joined, ...administered].filter(
        ({ directoryType }) => directoryType !== EDirectoryType.ADMIN_ONLY,
      )}
      filters={filters}
      selectedFilter={selectedFilter}
      onChooseFilter={feedTabSelectedFilter =>
        dispatch(AppStateAction.setTempVars({ feedTabSelectedFilter }))
      }
    />
  );
};
