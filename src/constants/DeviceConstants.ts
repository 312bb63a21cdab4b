import { Dimensions, Platform } from 'react-native';

const { height, width } = Dimensions.get('window');

/** The window as it was when the app was loaded; the app stays upright. */
export const DeviceConstants = {
  SCREEN_HEIGHT: height,
  SCREEN_WIDTH: width,
  IS_IOS: Platform.OS === 'ios',
  IS_ANDROID: Platform.OS === 'android',
};
