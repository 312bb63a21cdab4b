import { type NativeModule, requireOptionalNativeModule } from 'expo';

type Events = { onSmsMessage(event: { message: string }): void };

declare class NativePhone extends NativeModule<Events> {
  getSystemVolume(): Promise<number>;
  /** iOS only. */
  areTimeSensitiveNotificationsAllowed?(): Promise<boolean>;
  /** iOS only. */
  setKeyboardAvoidance?(isOn: boolean): Promise<void>;
  /** Android only. */
  openMailApp?(packageName: string, mailto: string): Promise<void>;
  /** Android only. */
  isOpenedFromRecents?(): boolean;
  /** Android only. */
  clearExternalCache?(): Promise<void>;
}

/**
 * The app's own native module, in `modules/phone`. Nothing in it is worth a
 * failed start, so each caller has an answer for a build that lacks it.
 */
export const nativePhone = requireOptionalNativeModule<NativePhone>('TandrelPhone');
