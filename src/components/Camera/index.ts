export { Camera, ECameraMode } from './Camera';
export { EPhotoMode, PhotoPickerButton } from './PhotoPickerButton';
