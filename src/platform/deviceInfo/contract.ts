export type DeviceInformation = {
  isEmulator(): Promise<boolean>;
  /** Such as "phone" or "tablet". */
  readonly type: string;
  readonly model: string;
  /** The maker's own name for the hardware, such as "iPhone15,2"; says nothing about the single device. */
  readonly id: string;
  readonly systemVersion: string;
};
