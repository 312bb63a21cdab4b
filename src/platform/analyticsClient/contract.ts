export type AnalyticsProperties = Record<string, unknown>;

export type AnalyticsOptions = {
  writeKey: string;
  isDebug: boolean;
  /** The queue is sent when it holds this many events, and also at every interval. */
  flushAt: number;
  flushIntervalMs: number;
};

export type AnalyticsClient = {
  screen(name: string, properties?: AnalyticsProperties): Promise<void>;
  track(event: string, properties?: AnalyticsProperties): Promise<void>;
  identify(userId: string, traits?: AnalyticsProperties): Promise<void>;
  /** Forgets the identified person. */
  reset(): Promise<void>;
};

export type StartAnalyticsClient = (options: AnalyticsOptions) => AnalyticsClient;
