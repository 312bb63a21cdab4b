export { describedBy, outOfReach, toggled } from './accessibility';
export { ArrayUtil } from './ArrayUtil';
export { changesOf, type Together } from './changesOf';
export { groupBy, idOf, indexById, uniqueBy } from './collections';
export { ColorUtil } from './ColorUtil';
export { CommonUtil, type Size } from './CommonUtil';
export { type DateInput, DateUtil } from './DateUtil';
export { DeviceEvents } from './DeviceEvents';
export { keepInPlace, quoted } from './direction';
export { FileUtil } from './FileUtil';
export { getUSState } from './getUSState';
export { GlobalSpinner } from './GlobalSpinner';
export { HexagonUtil } from './HexagonUtil';
export { IllustrationUtil } from './IllustrationUtil';
export { inOneParagraph, type TextTransformMap } from './markup';
export { EModalName, ModalManager, type ModalToggleEvent } from './ModalManager';
export { ObjectUtil } from './ObjectUtil';
export { PerformanceUtil } from './PerformanceUtil';
export { PhoneUtil } from './PhoneUtil';
export {
  copyPhoto,
  cropIntoSquare,
  EPhotoOrientation,
  getPhotoDimensionsForPhotoCard,
  getPhotoOrientation,
  getPostTypeForImageOrVideo,
  isValidVideoLength,
  smallHexagonCroppedImage,
} from './photos';
export { PromiseUtil } from './PromiseUtil';
export { SerializeUtil } from './SerializeUtil';
export { Sketch, sketchesBy } from './Sketch';
export { TextUtil } from './TextUtil';
export { throttle } from './throttle';
export {
  type AlertOptions,
  type News,
  Toast,
  toastMs,
  type ToastRequest,
  type ToastStay,
  type ToastType,
} from './Toast';
export { type LocalLinkArgs, UrlUtil } from './UrlUtil';
