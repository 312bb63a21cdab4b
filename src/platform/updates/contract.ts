import type { Subscription } from '../Subscription';

export type UpdateStatus =
  | 'checking-for-update'
  | 'downloading-package'
  | 'installing-update'
  | 'up-to-date'
  | 'update-installed'
  | 'unknown-error';

export type UpdatePackage = { label: string };

/** `isPending`: downloaded, and in use from the next restart on. */
export type UpdateMetadata = { label: string; isPending: boolean };

export type UpdateListener = {
  onStatus(status: UpdateStatus): void;
  /** The downloaded fraction, from 0 to 1. */
  onProgress(progress: number): void;
};

/** Over-the-air updates of the app's scripts. */
export type Updates = {
  /** Checks for a newer update, downloads it and installs it at the next restart, without a dialog. */
  sync(listener: UpdateListener): Subscription;
  /** The update that could be downloaded now; null when there is none. */
  check(): Promise<UpdatePackage | null>;
  /** The latest update on the device, in use or pending; null when the app runs as it was shipped. */
  metadata(): Promise<UpdateMetadata | null>;
  /** Starts the scripts that are in use anew. */
  restart(): Promise<void>;
};
