require('react-native-gesture-handler/jestSetup');
require('react-native-reanimated').setUpTests();

// These ask for their native modules as soon as they are imported.
jest.mock('expo-video', () => ({
  useVideoPlayer: () => ({ status: 'loading', addListener: () => ({ remove() {} }) }),
  VideoView: 'VideoView',
}));
jest.mock('react-native-pdf', () => 'Pdf');
jest.mock('react-native-webview', () => ({ WebView: 'WebView' }));

jest.mock(
  'react-native-safe-area-context',
  () => require('react-native-safe-area-context/jest/mock').default,
);
