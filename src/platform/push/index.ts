import {
  addNotificationResponseReceivedListener,
  AndroidImportance,
  dismissAllNotificationsAsync,
  getDevicePushTokenAsync,
  getLastNotificationResponse,
  getPermissionsAsync,
  IosAuthorizationStatus,
  type NotificationPermissionsStatus,
  type NotificationResponse,
  requestPermissionsAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
  unregisterForNotificationsAsync,
} from 'expo-notifications';
import { Platform } from 'react-native';

import { buildChoices } from '../buildChoices';
import type { PushAuthorization, PushMessage, PushMessaging, PushSettings } from './contract';

export type * from './contract';

const iosAuthorizations: Partial<Record<IosAuthorizationStatus, PushAuthorization>> = {
  [IosAuthorizationStatus.AUTHORIZED]: 'authorized',
  [IosAuthorizationStatus.PROVISIONAL]: 'provisional',
  [IosAuthorizationStatus.DENIED]: 'denied',
};

const toSettings = ({ ios, granted, canAskAgain }: NotificationPermissionsStatus): PushSettings =>
  ios
    ? {
        authorizationStatus: iosAuthorizations[ios.status] ?? 'not-determined',
        alert: ios.allowsAlert ?? false,
        badge: ios.allowsBadge ?? false,
        sound: ios.allowsSound ?? false,
      }
    : {
        authorizationStatus: granted ? 'authorized' : canAskAgain ? 'not-determined' : 'denied',
        alert: granted,
        badge: granted,
        sound: granted,
      };

const toMessage = ({ notification }: NotificationResponse): PushMessage => {
  const { content, trigger } = notification.request;
  const push = trigger && 'type' in trigger && trigger.type === 'push' ? trigger : undefined;
  const { aps, ...payload } = (push?.payload ?? {}) as { aps?: { sound?: string } };

  return {
    // Android keeps the data with the message, iOS in the payload; opened from Android's tray it is in the content.
    data: { ...(push?.remoteMessage?.data ?? (push?.payload ? payload : content.data)) },
    sound: push?.remoteMessage?.notification?.sound ?? aps?.sound,
  };
};

/** Android takes a notification's sound from its channel; `app.json` makes this one the default. */
const createAlertChannel = () =>
  setNotificationChannelAsync('alerts', {
    name: 'Messages and updates',
    importance: AndroidImportance.HIGH,
    sound: 'alert.wav',
  });

let hasAskedAndroid = false;

/**
 * Android leaves the app for a moment even when it knows the answer. The app asks on every return,
 * so it would go on without end.
 */
const askAndroid = async () => {
  await createAlertChannel();
  const { granted, canAskAgain } = await getPermissionsAsync();

  if (!granted && canAskAgain && !hasAskedAndroid) {
    hasAskedAndroid = true;
    await requestPermissionsAsync();
  }

  return getPermissionsAsync();
};

/** Without Google's services file the library has no address to give, nor one to give up. */
const canReceive = () => Platform.OS !== 'android' || buildChoices.hasGoogleServices;

let isStartAnswered = false;

export const push: PushMessaging = {
  settings: async () => toSettings(await getPermissionsAsync()),
  request: async ({ alert, badge, sound }) =>
    toSettings(
      await (Platform.OS === 'android'
        ? askAndroid()
        : requestPermissionsAsync({ ios: { allowAlert: alert, allowBadge: badge, allowSound: sound } })),
    ),
  token: async () => (canReceive() ? ((await getDevicePushTokenAsync()).data as string) : null),
  onOpened: listener => addNotificationResponseReceivedListener(response => listener(toMessage(response))),
  openedAtStart: async () => {
    // The library goes on to give the latest one, which by then has been reported as opened.
    if (isStartAnswered) return null;

    isStartAnswered = true;
    const response = getLastNotificationResponse();

    return response && toMessage(response);
  },
  stop: async () => {
    await dismissAllNotificationsAsync();
    if (canReceive()) await unregisterForNotificationsAsync();
  },
  setBadgeCount: async count => {
    // iOS refuses a negative count and would leave the badge as it is.
    await setBadgeCountAsync(Math.max(count, 0));
  },
};
