import { PixelRatio, Platform } from 'react-native';

import { DeviceConstants } from '../../constants';

export enum CONTEXT_MENU_STATE {
  /** Nothing is open; a held item may be about to open. */
  UNDETERMINED = 0,
  ACTIVE = 1,
  END = 2,
}

/** What the pressed content shrinks to before its menu opens. */
export const HOLD_ITEM_SCALE_DOWN_VALUE = 0.95;
export const HOLD_ITEM_SCALE_DOWN_DURATION = 210;
export const HOLD_ITEM_TRANSFORM_DURATION = 150;
export const HOLD_ITEM_HIDE_DURATION = 50;

export const MENU_WIDTH = (60 * DeviceConstants.SCREEN_WIDTH) / 100;
export const FONT_SCALE = PixelRatio.getFontScale();
/** How far beside the middle of the screen a content still counts as centred. */
export const MENU_TRANSFORM_ORIGIN_TOLERENCE = 10;

export const SPRING_CONFIGURATION_MENU = {
  damping: 39,
  mass: 1.09,
  stiffness: 500,
  restDisplacementThreshold: 0.001,
  restSpeedThreshold: 0.001,
};

export const BORDER_LIGHT_COLOR = 'rgba(0, 0, 0, 0.1)';
export const MENU_TITLE_COLOR = 'gray';
export const MENU_TEXT_LIGHT_COLOR = 'rgba(0, 0, 0, 1)';
export const MENU_TEXT_DARK_COLOR = 'rgb(255, 255, 255)';
export const MENU_TEXT_DESTRUCTIVE_COLOR_LIGHT = 'rgb(255, 59,48)';
export const MENU_TEXT_DESTRUCTIVE_COLOR_DARK = 'rgb(255, 69,58)';
/** Darker where nothing is blurred. */
export const BACKDROP_LIGHT_BACKGROUND_COLOR = Platform.select({
  ios: 'rgba(0,0,0,0.2)',
  default: 'rgba(19, 19, 19, 0.45)',
});
