import { useAppState, useMonitoredEffect } from '../hooks';
import { AnalyticsService } from '../services';
import { useAppSelector } from '../store';
import { select } from '../store/selectors';

/** Tells analytics when the app is opened, left and returned to. */
export const useAppStateTracker = () => {
  const familyMemberId = useAppSelector(select.selfUser.signedInMember)?.id;
  const { appState, oldAppState } = useAppState();

  useMonitoredEffect(
    'useAppStateTracker.Track',
    () => {
      const isActive = appState === 'active';
      const wasAway = oldAppState === 'inactive' || oldAppState === 'background';

      if (!oldAppState && isActive) {
        AnalyticsService.track('Application Opened', { familyMemberId, from_background: false });
      } else if (wasAway && isActive) {
        AnalyticsService.track('Application Foregrounded', { familyMemberId, from_background: true });
      } else if (oldAppState === 'active' && !isActive) {
        AnalyticsService.track('Application Backgrounded', { familyMemberId });
      }
    },
    [appState, oldAppState],
  );
};
