import { Platform } from 'react-native';
import { check, PERMISSIONS, request, type Permission } from 'react-native-permissions';

import type { DevicePermissionName, DevicePermissions } from './contract';

export type * from './contract';

const { ANDROID, IOS } = PERMISSIONS;

/** From this system level on, photos have a permission of their own. */
const ANDROID_WITH_MEDIA_PERMISSIONS = 33;
const hasMediaPermissions = Platform.OS === 'android' && Platform.Version >= ANDROID_WITH_MEDIA_PERMISSIONS;

const names: Record<DevicePermissionName, { toCheck: Permission; toRequest?: Permission }> =
  Platform.OS === 'ios'
    ? {
        contacts: { toCheck: IOS.CONTACTS },
        contactsWriting: { toCheck: IOS.CONTACTS },
        camera: { toCheck: IOS.CAMERA },
        photoLibrary: { toCheck: IOS.PHOTO_LIBRARY },
      }
    : {
        contacts: { toCheck: ANDROID.READ_CONTACTS },
        contactsWriting: { toCheck: ANDROID.WRITE_CONTACTS },
        camera: { toCheck: ANDROID.CAMERA },
        photoLibrary: hasMediaPermissions
          ? { toCheck: ANDROID.READ_MEDIA_IMAGES }
          : { toCheck: ANDROID.READ_EXTERNAL_STORAGE, toRequest: ANDROID.WRITE_EXTERNAL_STORAGE },
      };

export const permissions: DevicePermissions = {
  check: name => check(names[name].toCheck),
  request: name => request(names[name].toRequest ?? names[name].toCheck),
};
