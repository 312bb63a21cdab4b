import { useNavigationState } from '@react-navigation/native';

/** Whether a screen that is not part of every build can be opened from here. */
export const useHasScreen = (name: string): boolean =>
  useNavigationState(({ routeNames }) => (routeNames as readonly string[]).includes(name));
