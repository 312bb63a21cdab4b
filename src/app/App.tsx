import { memo } from 'react';
import { StatusBar, StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';

import {
  BeneathImageViewer,
  DevTools,
  ExpandableImageContainer,
  MailClientPicker,
  Modals,
  OverSheets,
  SelectTextSheet,
  Toast,
} from '../components';
import { Navigation } from '../navigation';
import { splash } from '../platform/splash';
import { canExit, useBackButtonHandler, useNavigationPersistence } from '../routing';
import { useAppSelector } from '../store';
import { select } from '../store/selectors';
import { AppProviders } from './AppProviders';
import { ErrorBoundary } from './ErrorBoundary';
import { ErrorBoundaryFallback } from './ErrorBoundaryFallback';
import { useAppStateTracker } from './useAppStateTracker';
import { useStartUp } from './useStartUp';

const AppContent = () => {
  const signedInMember = useAppSelector(select.selfUser.signedInMember);
  const { initialNavigationState, isRestored, onNavigationStateChange } =
    useNavigationPersistence(signedInMember);

  useAppStateTracker();
  useBackButtonHandler(canExit);
  useStartUp(isRestored);

  return (
    <GestureHandlerRootView style={styles.root}>
      <StatusBar barStyle="dark-content" />
      <AppProviders>
        <OverSheets value={<Toast />}>
          <BeneathImageViewer>
            <Navigation
              initialState={initialNavigationState}
              onReady={splash.hide}
              onStateChange={state => {
                // A lost screen event is not worth a report.
                onNavigationStateChange(state).catch(() => undefined);
              }}
            />
          </BeneathImageViewer>
          <DevTools />
          <ExpandableImageContainer />
          <Toast />
          <Modals />
          <SelectTextSheet />
          <MailClientPicker />
        </OverSheets>
      </AppProviders>
    </GestureHandlerRootView>
  );
};

export const App = memo(function App() {
  return (
    <ErrorBoundary fallback={ErrorBoundaryFallback}>
      <AppContent />
    </ErrorBoundary>
  );
});

const styles = StyleSheet.create({ root: { flex: 1 } });
