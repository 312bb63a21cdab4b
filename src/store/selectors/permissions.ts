import type { DevicePermissionsState } from '../slices';
import type { RootState } from '../types';

export const permissions = {
  data: (state: RootState) => state.permissions,
  /** A record from an older app may lack the camera. */
  isAllChecked: ({
    permissions: { contacts, notifications, photoLibrary, ...others },
  }: {
    permissions: Omit<DevicePermissionsState, 'camera'> & Partial<DevicePermissionsState>;
  }) => contacts.isSet && notifications.isSet && photoLibrary.isSet && (others.camera?.isSet ?? true),
  notifications: (state: RootState) => state.permissions.notifications,
};
