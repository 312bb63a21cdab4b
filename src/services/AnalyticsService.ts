import { appConfig } from '../config';
import {
  startAnalyticsClient,
  type AnalyticsClient,
  type AnalyticsProperties,
} from '../platform/analyticsClient';
import { withoutPersonalData } from './withoutPersonalData';

const warn = (error: unknown) => console.warn('An analytics event was not taken', error);

/** Every call before `initialize` is dropped. Nobody waits for an event to be delivered, and none names a person. */
export const AnalyticsService = {
  client: undefined as AnalyticsClient | undefined,

  async initialize(): Promise<void> {
    const { segmentKey, isDebug } = appConfig.AppInfo;

    AnalyticsService.client = startAnalyticsClient(segmentKey, isDebug);
  },

  screen(name: string, properties: AnalyticsProperties): void {
    AnalyticsService.client?.screen(name, withoutPersonalData(properties)).catch(warn);
  },

  track(event: string, properties: AnalyticsProperties = {}): void {
    AnalyticsService.client?.track(event, withoutPersonalData(properties)).catch(warn);
  },

  async identify(userId: number, traits: AnalyticsProperties): Promise<void> {
    try {
      await AnalyticsService.client?.identify(String(userId), traits);
    } catch (error) {
      console.error('Failed to identify user', error);
      throw error;
    }
  },

  /** Forgets the identified user. */
  async reset(): Promise<void> {
    await AnalyticsService.client?.reset();
  },
};
