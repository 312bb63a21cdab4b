import { standIns } from '../standIns';
import type { StartAnalyticsClient } from './contract';

/** Nothing leaves the browser. */
export const startAnalyticsClient: StartAnalyticsClient = () => ({
  screen: async (name, details) => void standIns.analytics.push({ kind: 'screen', name, details }),
  track: async (name, details) => void standIns.analytics.push({ kind: 'track', name, details }),
  identify: async (name, details) => void standIns.analytics.push({ kind: 'identify', name, details }),
  reset: async () => void standIns.analytics.push({ kind: 'reset' }),
});
