import { Linking } from 'react-native';

import { nativePhone } from '../nativePhone';
import type { DeviceLinks } from './contract';

export const links: DeviceLinks = {
  // Out of the list of recent apps, Android starts an app with the link that once opened it.
  initial: async () => (nativePhone?.isOpenedFromRecents?.() ? null : Linking.getInitialURL()),
  subscribe: listener => Linking.addEventListener('url', ({ url }) => listener(url)),
  open: url => Linking.openURL(url),
  canOpen: url => Linking.canOpenURL(url),
  openSettings: () => Linking.openSettings(),
};
