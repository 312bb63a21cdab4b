import type { Subscription } from '../Subscription';

export type DeviceLinks = {
  /** The address that started the app; null when it was started in another way. */
  initial(): Promise<string | null>;
  /** Reports each address that is opened in the running app. */
  subscribe(listener: (url: string) => void): Subscription;
  open(url: string): Promise<void>;
  canOpen(url: string): Promise<boolean>;
  /** Opens this app's page in the system settings. */
  openSettings(): Promise<void>;
};
