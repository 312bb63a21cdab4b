/** What only a built app has. Each fake is as small as the screens allow: a call beyond it throws. */
const { AppState, DeviceEventEmitter, NativeModules, View } = require('react-native');

const fake = (name, value) => jest.doMock(name, () => value);
const listen = () => ({ remove() {} });

AppState.currentState = 'active';
AppState.addEventListener = (event, listener) => DeviceEventEmitter.addListener(`app ${event}`, listener);

fake('@react-native-community/netinfo', require('@react-native-community/netinfo/jest/netinfo-mock'));
fake('react-native-keyboard-controller', require('react-native-keyboard-controller/jest'));
fake('react-native-permissions', require('react-native-permissions/mock'));

fake('expo-audio', {});
fake('expo-blur', { BlurView: View });
fake('expo-contacts', {
  ContactField: {},
  Contact: {
    getAllDetails: async () => [
      { id: '1', givenName: 'Inés', phones: [{ number: '+12003000021' }] },
      { id: '2', givenName: null, familyName: null, company: 'Moss', phones: [{ number: '+12003000022' }] },
    ],
  },
});
fake('expo-mail-composer', { getClients: () => [] });
fake('expo-media-library', { Album: { get: async () => null, create: async () => {} } });
fake('react-native-view-shot', { captureRef: async () => '/cache/capture.png' });
fake('expo-splash-screen', {
  setOptions() {},
  preventAutoHideAsync: async () => true,
  hide() {},
  hideAsync: async () => {},
});
fake('expo-updates', { isEnabled: false, addUpdatesStateChangeListener: listen });
fake('react-native-compressor', {});
fake('react-native-file-viewer-turbo', {});
fake('react-native-image-crop-picker', {});
fake('react-native-pdf', View);
fake('react-native-shake', { addListener: listener => DeviceEventEmitter.addListener('shake', listener) });
fake('react-native-share', { open: async () => ({ success: false, message: 'CANCELED' }) });
fake('react-native-webview', { WebView: View });

NativeModules.Sovran = { getConstants: () => ({}), addListener() {}, removeListeners() {} };

const stored = new Map();
const read = async key => stored.get(key) ?? null;

fake('expo-secure-store', {
  getItemAsync: read,
  setItemAsync: async (key, text) => stored.set(key, text),
  deleteItemAsync: async key => stored.delete(key),
});
fake('expo-sqlite/kv-store', {
  Storage: {
    getItem: read,
    multiGet: async keys => keys.map(key => [key, stored.get(key) ?? null]),
    multiSet: async rows => rows.forEach(([key, text]) => stored.set(key, text)),
    multiRemove: async keys => keys.forEach(key => stored.delete(key)),
  },
});

const granted = async () => ({ granted: true, ios: { status: 2, allowsAlert: true } });

fake('expo-notifications', {
  AndroidImportance: {},
  IosAuthorizationStatus: { AUTHORIZED: 2 },
  getPermissionsAsync: granted,
  requestPermissionsAsync: granted,
  setNotificationChannelAsync: async () => {},
  setBadgeCountAsync: async () => true,
  dismissAllNotificationsAsync: async () => {},
  unregisterForNotificationsAsync: async () => {},
  getDevicePushTokenAsync: async () => ({ data: 'token' }),
  getLastNotificationResponse: () => null,
  addNotificationResponseReceivedListener: listen,
});

// A build with an attribution key, opened by the link that skips the welcome.
fake('../../src/platform/buildChoices', {
  buildChoices: { environment: 'development', hasAttributionKey: true, hasGoogleServices: true },
});
NativeModules.RNBranchEventEmitter = { addListener() {}, removeListeners() {} };
NativeModules.RNBranch = {
  STANDARD_EVENT_LOGIN: 'LOGIN',
  STANDARD_EVENT_COMPLETE_REGISTRATION: 'COMPLETE_REGISTRATION',
  notifyNativeToInit() {},
  logEvent: async () => {},
  redeemInitSessionResult: async () => ({
    params: { '~referring_link': require('../../src/config/settings').settings.partnerLinks[0] },
  }),
};
