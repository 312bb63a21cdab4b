import { Linking } from 'react-native';

import type { DeviceLinks } from './contract';

export type * from './contract';

export const links: DeviceLinks = {
  initial: () => Linking.getInitialURL(),
  subscribe: listener => Linking.addEventListener('url', ({ url }) => listener(url)),
  open: url => Linking.openURL(url),
  canOpen: url => Linking.canOpenURL(url),
  openSettings: () => Linking.openSettings(),
};
