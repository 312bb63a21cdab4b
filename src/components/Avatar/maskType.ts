import { Images } from '../../assets';
import { Theme } from '../../theme';
import type { HexagonGradientStop } from '../Hexagon';

const { black, chineseWhite, yellow } = Theme.palette.color;

/** What lies over the content, to darken or tint it. */
export enum EAvatarMaskType {
  DEFAULT = 'default',
  DARK = 'dark',
  DARK_LOW_OPACITY = 'dark_low_opacity',
  DARK_GRADIENT = 'dark_gradient',
  WHITE = 'white',
  YELLOW = 'yellow',
}

/** The same overlay once drawn, from the top down, and once as a prepared picture. */
export const masks: Record<EAvatarMaskType, { stops: HexagonGradientStop[]; image: number | string }> = {
  [EAvatarMaskType.DEFAULT]: {
    stops: [
      { offset: 0, color: black, opacity: 0.9 },
      { offset: 0.5, color: black, opacity: 0 },
    ],
    image: Images.HexagonMaskGradient,
  },
  [EAvatarMaskType.DARK]: {
    stops: [{ offset: 0, color: black, opacity: 0.5 }],
    image: Images.HexagonMaskDark,
  },
  [EAvatarMaskType.DARK_LOW_OPACITY]: {
    stops: [{ offset: 0, color: black, opacity: 0.2 }],
    image: Images.HexagonMaskDarkLowOpacity,
  },
  [EAvatarMaskType.DARK_GRADIENT]: {
    stops: [
      { offset: 0, color: black, opacity: 0.6 },
      { offset: 0.3, color: black, opacity: 0 },
      { offset: 1, color: black, opacity: 0 },
    ],
    image: Images.HexagonMaskDarkGradient,
  },
  [EAvatarMaskType.WHITE]: {
    stops: [{ offset: 0, color: chineseWhite, opacity: 0.5 }],
    image: Images.HexagonMaskWhite,
  },
  [EAvatarMaskType.YELLOW]: {
    stops: [
      { offset: 0, color: yellow, opacity: 1 },
      { offset: 1, color: yellow, opacity: 0 },
    ],
    image: Images.HexagonMaskYellow,
  },
};
