import type { Subscription } from '../Subscription';

/** Null means that the device has no answer yet. */
export type ConnectivityReading = {
  isConnected: boolean | null;
  isInternetReachable: boolean | null;
};

export type Connectivity = {
  /** Reports the present reading soon after subscribing, then each change. */
  subscribe(listener: (reading: ConnectivityReading) => void): Subscription;
};
