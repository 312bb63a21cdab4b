import { StyleSheet, View } from 'react-native';

import { UpdateAppBanner } from '../components';
import { RouteConstants } from '../constants';
import { logError } from '../errors';
import { AddChildContextProvider } from '../features/profile/ChildCommunities/AddChildContext';
import { imageCache } from '../platform/imageCache';
import { createAppNativeStack, getScreenComponent } from '../routing';
import { useAppDispatch, useUpdateApp } from '../store';
import { outOfReach } from '../utils';
import { privateScreens } from './privateScreens';

const Stack = createAppNativeStack(privateScreens);

const screens = Object.entries(privateScreens).map(([name, { load, animation, initialParams }]) => (
  <Stack.Screen
    key={name}
    name={name}
    getComponent={getScreenComponent(load)}
    options={{ animation }}
    initialParams={initialParams}
  />
));

/** The tabs, and over them every screen of a feature. */
export const BottomSheetStack = () => {
  const dispatch = useAppDispatch();
  const isBlocked = useUpdateApp();

  return (
    <AddChildContextProvider>
      <View {...(isBlocked && outOfReach)} style={styles.screens}>
        <Stack.Navigator
          initialRouteName={RouteConstants.private.TABS}
          screenOptions={{ headerShown: false, gestureEnabled: false, animation: 'slide_from_bottom' }}
          screenListeners={{
            beforeRemove: () => {
              imageCache.clearMemory().catch(error => dispatch(logError(error)));
            },
          }}
        >
          {screens}
        </Stack.Navigator>
      </View>
      <UpdateAppBanner />
    </AddChildContextProvider>
  );
};

const styles = StyleSheet.create({ screens: { flex: 1 } });
