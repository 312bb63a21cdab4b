import type { ImageRequireSource } from 'react-native';

const bitmaps = {
  CoffeeMan: require('./coffee-man.png'),
  FeedEmptyState: require('./feed-empty-state.png'),
  Hexagon: require('./hexagon.png'),
  HexagonBuff: require('./hexagon-buff.png'),
  HexagonBuffLight: require('./hexagon-buff-light.png'),
  HexagonBurntOrange: require('./hexagon-burnt-orange.png'),
  HexagonDarkCream: require('./hexagon-dark-cream.png'),
  HexagonGradientDark: require('./hexagon-gradient-dark.png'),
  HexagonMaskDark: require('./hexagon-mask-dark.png'),
  HexagonMaskDarkGradient: require('./hexagon-mask-dark-gradient.png'),
  HexagonMaskDarkLowOpacity: require('./hexagon-mask-low-opacity-dark.png'),
  HexagonMaskGradient: require('./hexagon-mask-gradient.png'),
  HexagonMaskWhite: require('./hexagon-mask-white.png'),
  HexagonMaskYellow: require('./hexagon-mask-yellow.png'),
  HexagonOrange: require('./hexagon-orange.png'),
  HexagonRed: require('./hexagon-red.png'),
  HexagonWhite: require('./hexagon-white.png'),
  IceCream: require('./ice-cream.png'),
  IllustratedFive: require('./illustrated-5.png'),
  IllustratedFour: require('./illustrated-4.png'),
  IllustratedOne: require('./illustrated-1.png'),
  IllustratedSix: require('./illustrated-6.png'),
  IllustratedThree: require('./illustrated-3.png'),
  IllustratedTwo: require('./illustrated-2.png'),
  Interstitial: require('./interstitial.png'),
  Mossel: require('./mossel.png'),
  Onboarding: require('./onboarding.png'),
  OnboardingOne: require('./onboarding-one.png'),
  OnboardingTwo: require('./onboarding-two.png'),
  RollerSkating: require('./roller-skating.png'),
};

/** All bitmaps by name; `scripts/art/render.mjs` draws their files. */
export const Images: Record<keyof typeof bitmaps, ImageRequireSource> = bitmaps;
