/*
 * Joins the feed's header, list, hint and feedback sheet. The chosen community and the stored
 * filter decide which items are loaded, and the same filter id then narrows and orders them in the
 * list. Route parameters can set the filter and name an item to jump to.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { FeedbackButton, FeedbackNux, TabHeader, TabsPill } from '../../../components';
import { allDirectories, FeedFilter, RouteConstants } from '../../../constants';
import { useRouteParams } from '../../../routing';
import { useAppDispatch, useAppRefresh, useAppSelector, useFeedTabCommunity } from '../../../store';
import { AppStateAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { Theme } from '../../../theme';
import { FeedList } from '../FeedList';
import { useFeed } from '../useFeed';
import { FeedGoogleCalendar } from './FeedGoogleCalendar';
import { FyiHint } from './FyiHint';

/** The Feed tab. */
export const FeedScreen = () => {
  const dispatch = useAppDispatch();
  const params = useRouteParams(RouteConstants.private.FEED);
  const { id: directoryId } = useFeedTabCommunity();
  const filter = useAppSelector(select.appState.feedTabSelectedFilter);
  // The entry for all communities is passed on as undefined, not as an id. The second argument
  // asks for past items, so it has to agree with the filter that the list gets.
  const feedData = useFeed(
    directoryId === allDirectories.id ? undefined : directoryId,
    filter.id === FeedFilter.PAST_ACTIVITY.id,
  );
  const { isFetchingData, fetchData } = useAppRefresh();
  const [isFeedbackOpen, setIsFeedbackOpen] = useState(false);

  // Only when the route is opened anew: in between, the pill chooses.
  useEffect(() => {
    // The filter isn't a dependency, so a later choice in the pill is not overwritten by the old
    // parameters.
    if (params?.filter) dispatch(AppStateAction.setTempVars({ feedTabSelectedFilter: params.filter }));
  }, [dispatch, params]);

  // The parameters go in twice: spread out, they name the target, and as one object they mark the
  // request. The list compares that object by identity, so a new one leads to a new jump even with
  // equal contents.
  return (
    <View style={styles.screen}>
      <TabHeader
        left={<FeedGoogleCalendar />}
        pill={<TabsPill.Feed />}
        right={<FeedbackButton onPress={() => setIsFeedbackOpen(true)} />}
      />
      <FeedList
        feedData={feedData}
        filterType={filter.id}
        selectedDirectoryId={directoryId}
        {...params}
        request={params}
        onRefresh={fetchData}
        isRefreshing={isFetchingData}
      />
      <FyiHint />
      <FeedbackNux isVisible={isFeedbackOpen} dismissNux={() => setIsFeedbackOpen(false)} />
    </View>
  );
};

const styles = StyleSheet.create({ screen: { flex: 1, backgroundColor: Theme.palette.color.lightBuff } });
