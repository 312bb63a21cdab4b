import type { Subscription } from '../Subscription';

export type SmsCode = {
  /**
   * Waits for the message with the one-time code and reports the code.
   * Only Android can read it; elsewhere nothing is ever reported.
   */
  subscribe(listener: (code: string) => void): Subscription;
};
