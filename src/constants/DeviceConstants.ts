import { Dimensions, Platform } from 'react-native';

/**
 * The app is drawn beneath Android's system bars, but a window that is asked for while the app loads can
 * still leave them out. The screen never does.
 */
const { height, width } = Dimensions.get(Platform.OS === 'android' ? 'screen' : 'window');

/** The window as it was when the app was loaded; the app stays upright. */
export const DeviceConstants = {
  SCREEN_HEIGHT: height,
  SCREEN_WIDTH: width,
  IS_IOS: Platform.OS === 'ios',
  IS_ANDROID: Platform.OS === 'android',
};
