import { useMonitoredEffect } from '../hooks';
import { useParameterizedSelector } from '../store';
import { PREVIEW_EVENT_ID } from '../store/model';
import { select } from '../store/selectors';
import { useCloseScreens } from './useCloseScreens';

const useLeaveWhenMissing = (isMissing: boolean, onMissing?: () => void) => {
  const close = useCloseScreens();

  useMonitoredEffect(
    'useLeaveWhenMissing.Leave',
    () => {
      if (isMissing) {
        (onMissing ?? close)();
      }
    },
    [isMissing],
  );

  return { shouldRender: !isMissing };
};

/** Gives a screen its get-together, and leaves it once that is gone, for example because another parent deleted it. */
export const useAvailabilityGuard = (id: number | undefined, onMissing?: () => void) => {
  const availability = useParameterizedSelector(select.availabilities.byId, id);

  return {
    availability,
    ...useLeaveWhenMissing(Boolean(id) && id !== PREVIEW_EVENT_ID && !availability, onMissing),
  };
};

export const useFYIGuard = (id: number | undefined, onMissing?: () => void) => {
  const fyi = useParameterizedSelector(select.communityFyis.byId, id);

  return { fyi, ...useLeaveWhenMissing(Boolean(id) && !fyi, onMissing) };
};

/** Leaves the screen when there is no value to show. */
export const useGuard = (value: unknown, skip = false) => useLeaveWhenMissing(!skip && !value);
