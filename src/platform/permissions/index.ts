import { Platform } from 'react-native';
import { check, PERMISSIONS, request, type Permission } from 'react-native-permissions';

import type { DevicePermissionName, DevicePermissions } from './contract';

export type * from './contract';

const { ANDROID, IOS } = PERMISSIONS;

/** From this system level on, its own picker hands over what was chosen, and any app may add to the album. */
const ANDROID_WITH_OPEN_ALBUM = 30;
const hasOpenAlbum = Platform.OS === 'android' && Platform.Version >= ANDROID_WITH_OPEN_ALBUM;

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
        photoLibrary: { toCheck: ANDROID.READ_EXTERNAL_STORAGE, toRequest: ANDROID.WRITE_EXTERNAL_STORAGE },
      };

const isAlwaysAllowed = (name: DevicePermissionName) => name === 'photoLibrary' && hasOpenAlbum;

export const permissions: DevicePermissions = {
  check: async name => (isAlwaysAllowed(name) ? 'granted' : check(names[name].toCheck)),
  request: async name =>
    isAlwaysAllowed(name) ? 'granted' : request(names[name].toRequest ?? names[name].toCheck),
};
