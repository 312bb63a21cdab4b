import { type NativeModule, requireNativeModule } from 'expo';

type Events = { onSmsMessage(event: { message: string }): void };

/** The app's own native module, in `modules/phone`. */
declare class NativePhone extends NativeModule<Events> {
  getSystemVolume(): Promise<number>;
  areTimeSensitiveNotificationsAllowed(): Promise<boolean>;
  /** iOS only. */
  setKeyboardAvoidance(isOn: boolean): Promise<void>;
  /** Android only. */
  openMailApp(packageName: string, mailto: string): Promise<void>;
}

export const nativePhone = requireNativeModule<NativePhone>('TandrelPhone');
