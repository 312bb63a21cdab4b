import { allDirectories, FeedDirectoryPill, FeedFilter, RouteConstants } from '../../constants';
import { isFormOpen, keepForms, navigation as openers, type ScreenNavigation } from '../../routing';
import type { AppDispatch } from '../../store';
import { AppStateAction } from '../../store/actions';

const filters = { Event: FeedDirectoryPill.EVENTS_ONLY, FYI: FeedDirectoryPill.FYIS };

/** Opens the feed at one item, whatever it was narrowed to before. Over a form it is the item's chat instead. */
export const openFeedAt = (
  type: keyof typeof filters,
  { id, startDatetime }: { id: number; startDatetime?: string },
  dispatch: AppDispatch,
  navigation: ScreenNavigation,
) => {
  if (isFormOpen()) {
    const open = type === 'Event' ? openers.pushEventDetails : openers.pushFyiMessaging;
    return open(dispatch, keepForms(navigation), id);
  }

  dispatch(AppStateAction.setSelectedDirectory(allDirectories, false));
  navigation.navigate(RouteConstants.private.FEED, {
    filter: FeedFilter.ACTIVITY_FILTER_OPTIONS.find(({ name }) => name === filters[type]),
    defaultFeedDateLocation: startDatetime,
    defaultFeedItemId: id,
    defaultFeedItemType: type,
  });
};
