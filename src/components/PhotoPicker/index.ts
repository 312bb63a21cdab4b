export {
  PHOTO_PICKER_LISTENER,
  PhotoPickerActionSheet,
  type PhotoPickerHandle,
} from './PhotoPickerActionSheet';
export type { PickedMedia } from './pickMedia';
