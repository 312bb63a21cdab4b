import { useNavigation } from '@react-navigation/native';

import { useMonitoredEffect } from '../hooks';
import { useParameterizedSelector } from '../store';
import { select } from '../store/selectors';

/** The id of a get-together that is only previewed, before the backend knows it. */
const PREVIEW_ID = -1;

const useLeaveWhenMissing = (isMissing: boolean, onMissing?: () => void) => {
  const navigation = useNavigation();

  useMonitoredEffect(
    'useLeaveWhenMissing.Leave',
    () => {
      if (isMissing) {
        (onMissing ?? navigation.goBack)();
      }
    },
    [isMissing],
  );

  return { shouldRender: !isMissing };
};

/** Leaves a screen whose get-together is gone, for example because another parent deleted it. */
export const useAvailabilityGuard = (id: number | undefined, onMissing?: () => void) => {
  const availability = useParameterizedSelector(select.availabilities.byId, id);

  return useLeaveWhenMissing(Boolean(id) && id !== PREVIEW_ID && !availability, onMissing);
};

export const useFYIGuard = (id: number | undefined, onMissing?: () => void) => {
  const fyi = useParameterizedSelector(select.communityFyis.byId, id);

  return useLeaveWhenMissing(Boolean(id) && !fyi, onMissing);
};

/** Leaves the screen when there is no value to show. */
export const useGuard = (value: unknown, skip = false) => useLeaveWhenMissing(!skip && !value);
