export type AnalyticsProperties = Record<string, unknown>;

export type AnalyticsClient = {
  screen(name: string, properties?: AnalyticsProperties): Promise<void>;
  track(event: string, properties?: AnalyticsProperties): Promise<void>;
  identify(userId: string, traits?: AnalyticsProperties): Promise<void>;
  /** Forgets the identified person. */
  reset(): Promise<void>;
};

/** Gives no client where the key is empty. */
export type StartAnalyticsClient = (writeKey: string, isDebug: boolean) => AnalyticsClient | undefined;
