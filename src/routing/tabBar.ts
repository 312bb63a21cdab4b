import { useSafeAreaInsets } from 'react-native-safe-area-context';

export const TAB_BAR_HEIGHT = 60;

/** What a tab's page keeps free at its bottom, because the bar lies over it. */
export const useTabBarHeight = () => TAB_BAR_HEIGHT + useSafeAreaInsets().bottom;
