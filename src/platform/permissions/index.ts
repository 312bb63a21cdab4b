import { Platform } from 'react-native';
import {
  check,
  checkMultiple,
  PERMISSIONS,
  request,
  requestMultiple,
  type Permission,
} from 'react-native-permissions';

import type { DevicePermissionAnswer, DevicePermissionName, DevicePermissions } from './contract';

export type * from './contract';

const { ANDROID, IOS } = PERMISSIONS;

/** From this system level on, photos have a permission of their own. */
const ANDROID_WITH_MEDIA_PERMISSIONS = 33;
const hasMediaPermissions = Platform.OS === 'android' && Platform.Version >= ANDROID_WITH_MEDIA_PERMISSIONS;

/** From this one on, a parent can open single photos to the app. The question for all of them then counts as refused. */
const ANDROID_WITH_CHOSEN_PHOTOS = 34;
const hasChosenPhotos = Platform.OS === 'android' && Platform.Version >= ANDROID_WITH_CHOSEN_PHOTOS;

const { READ_MEDIA_IMAGES: ALL_PHOTOS, READ_MEDIA_VISUAL_USER_SELECTED: CHOSEN_PHOTOS } = ANDROID;

type PhotoAnswers = Record<typeof ALL_PHOTOS | typeof CHOSEN_PHOTOS, DevicePermissionAnswer>;

const toPhotoAnswer = ({ [ALL_PHOTOS]: all, [CHOSEN_PHOTOS]: chosen }: PhotoAnswers) =>
  all !== 'granted' && chosen === 'granted' ? 'limited' : all;

const checkPhotos = async () => toPhotoAnswer(await checkMultiple([ALL_PHOTOS, CHOSEN_PHOTOS]));

const requestPhotos = async () => {
  const known = await checkPhotos();

  // Asked again, Android would have the parent choose anew before every photo.
  return known === 'limited' ? known : toPhotoAnswer(await requestMultiple([ALL_PHOTOS, CHOSEN_PHOTOS]));
};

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
  check: name => (name === 'photoLibrary' && hasChosenPhotos ? checkPhotos() : check(names[name].toCheck)),
  request: name =>
    name === 'photoLibrary' && hasChosenPhotos
      ? requestPhotos()
      : request(names[name].toRequest ?? names[name].toCheck),
};
