import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { LogBox } from 'react-native';
import { SheetProvider } from 'react-native-actions-sheet';

import { PortalHost } from '../components';
import { navigationRef, type ResetState } from '../routing';
import { RootStack } from './RootStack';

// Some routes take functions. That would only hurt a navigation state that is stored or linked to, and none is.
LogBox.ignoreLogs(['Non-serializable values were found in the navigation state']);

/** Android may mount the app anew before the old one has gone, which must not take the new one's container along. */
const holdContainer = (container: typeof navigationRef.current) => {
  navigationRef.current = container;

  return () => {
    if (navigationRef.current === container) navigationRef.current = null;
  };
};

type Props = {
  initialState?: ResetState;
  onReady?: () => void;
  onStateChange?: (state: NavigationState | undefined) => void;
};

/**
 * The one navigation container. It is given no `linking`: links into the app are
 * handled elsewhere, and in a browser no route's parameters get into the address bar.
 */
export const Navigation = (props: Props) => (
  // `navigationInChildEnabled`: a screen above the tabs can name one of them to go to.
  <NavigationContainer
    {...props}
    ref={holdContainer}
    navigationInChildEnabled
    documentTitle={{ enabled: false }}
  >
    <SheetProvider>
      <PortalHost>
        <RootStack />
      </PortalHost>
    </SheetProvider>
  </NavigationContainer>
);
