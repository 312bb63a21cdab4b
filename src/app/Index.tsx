import { useFonts } from 'expo-font';
import { Provider } from 'react-redux';
import { PersistGate } from 'redux-persist/integration/react';

import { fonts } from '../assets/fonts';
import { LoadingScreen } from '../features/onboarding/LoadingScreen/LoadingScreen';
import { useMonitoredEffect } from '../hooks';
import { persistor, store } from '../store';
import { App } from './App';
import { setUpEnvironment } from './setUpEnvironment';

const loading = <LoadingScreen />;

/** Holds the app back until its fonts and its stored state are there. */
export const Index = () => {
  const [areFontsLoaded, fontError] = useFonts(fonts);

  // Runs before any effect of `App`, which mounts only after the stored state was read.
  useMonitoredEffect('Index.SetupAppEnvironment', setUpEnvironment, []);

  return (
    <Provider store={store}>
      <PersistGate persistor={persistor} loading={loading}>
        {/* The system's own font serves a parent better than a closed door. */}
        {areFontsLoaded || fontError ? <App /> : loading}
      </PersistGate>
    </Provider>
  );
};
