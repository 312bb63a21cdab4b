/**
 * "contactsWriting" is a question of its own on Android only; elsewhere it is the same as "contacts".
 * Push notifications have their own facility.
 */
export type DevicePermissionName = 'contacts' | 'contactsWriting' | 'camera' | 'photoLibrary';

export type DevicePermissionAnswer =
  | 'granted'
  /** Refused for good: only the system settings can change it. */
  | 'blocked'
  /** Granted in part, such as a chosen subset of the photos. */
  | 'limited'
  /** Not granted, and may still be asked for. */
  | 'denied'
  | 'unavailable';

export type DevicePermissions = {
  check(name: DevicePermissionName): Promise<DevicePermissionAnswer>;
  request(name: DevicePermissionName): Promise<DevicePermissionAnswer>;
};
