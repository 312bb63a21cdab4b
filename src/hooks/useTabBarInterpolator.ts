import { Animated } from 'react-native';

const interpolator = new Animated.Value(0);

/** One value for the whole app, by which a screen could move the tab bar. */
export const useTabBarInterpolator = () => interpolator;
