import { createNavigationContainerRef } from '@react-navigation/native';

/** The one navigation container, for everything that navigates from outside a screen. */
export const navigationRef = createNavigationContainerRef<ReactNavigation.RootParamList>();
