import { useNavigation } from '@react-navigation/native';

type Navigator = {
  getState(): { routeNames?: readonly string[] } | undefined;
  getParent(): Navigator | undefined;
};

const hasScreen = (navigator: Navigator | undefined, name: string): boolean =>
  navigator !== undefined &&
  (navigator.getState()?.routeNames?.includes(name) || hasScreen(navigator.getParent(), name));

/** Whether a screen that is not part of every build can be opened from here. */
export const useHasScreen = (name: string): boolean => hasScreen(useNavigation<Navigator>(), name);
