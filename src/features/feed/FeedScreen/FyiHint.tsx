import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';

import { useAppDispatch, useAppSelector } from '../../../store';
import { UserFlagsAction } from '../../../store/actions';
import { select } from '../../../store/selectors';
import { EFilterType } from '../../../types';
import { Nuxes } from './Nuxes';

/** Explains FYIs each time the feed turns to them, until it was seen often enough. */
export const FyiHint = () => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isDue = useAppSelector(select.userFlags.shouldShowCommunityFyiFaqNux);
  const showsFyis = useAppSelector(
    state => select.appState.feedTabSelectedFilter(state).id === EFilterType.FYIS,
  );
  const [isDismissed, setIsDismissed] = useState(false);
  if (isDismissed && !showsFyis) setIsDismissed(false);

  const dismiss = () => {
    setIsDismissed(true);
    dispatch(UserFlagsAction.incrementFyiFaqNuxDismissCount());
  };

  // A sheet would cover whatever screen is in front.
  return (
    <Nuxes.FyiOnboarding isVisible={isFocused && isDue && showsFyis && !isDismissed} onDismiss={dismiss} />
  );
};
