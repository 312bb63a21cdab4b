import type { Subscription } from '../Subscription';

/** The system's own way back: Android's back button or gesture, Escape in the browser. */
export type BackButton = {
  /** A listener answers whether it handled the press; what nobody handled is left to the system. */
  subscribe(listener: () => boolean): Subscription;
};
