import { Platform } from 'react-native';

import { Environment } from '../config';
import { settings } from '../config/settings';
import { links } from '../platform/links';
import { push } from '../platform/push';

const openIfPossible = async (url: string | undefined): Promise<void> => {
  if (url && (await links.canOpen(url))) {
    await links.open(url);
  }
};

export const PlatformService = {
  getPhotoPath: <Path>(android: Path, ios: Path): { value: Path } => ({
    value: Platform.OS === 'android' ? android : ios,
  }),

  openSettings: (): Promise<void> => links.openSettings(),

  goToAppStore: (): Promise<void> => openIfPossible(Environment.select(settings.appStoreLinks)),

  goToPlayStore: (): Promise<void> => openIfPossible(Environment.select(settings.playStoreLinks)),

  openMessagingApp: ({
    phoneNumber,
    messageBody,
  }: {
    phoneNumber: string;
    messageBody: string;
  }): Promise<void> =>
    links.open(
      `sms:${phoneNumber}${Platform.OS === 'ios' ? '&' : '?'}body=${encodeURIComponent(messageBody)}`,
    ),

  /** Android's launcher counts the notifications by itself. */
  setBadgeCount: async (count?: number): Promise<void> => {
    if (Platform.OS === 'ios') {
      await push.setBadgeCount(count || -1);
    }
  },
};
