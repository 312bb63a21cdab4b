import type { Subscription } from '../Subscription';

export type AttributionParams = {
  '~referring_link'?: string;
  /** Seconds since the epoch. */
  '+click_timestamp'?: number;
  [name: string]: unknown;
};

/** One opening of the app, with or without a referral link behind it. */
export type OpenReport = {
  params: AttributionParams | null;
  error: Error | null;
};

export type AttributionEvent = 'login' | 'registration-completed';

export type Attribution = {
  /** Every start of the app brings one report, even an empty one. */
  subscribe(listener: (report: OpenReport) => void): Subscription;
  /** The parameters of the link that led to the installation; empty without one. */
  firstReferringParams(): Promise<AttributionParams>;
  logEvent(event: AttributionEvent, data?: Record<string, string>): Promise<void>;
};
