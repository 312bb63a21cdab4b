import { notificationListeners, PUSH_ALLOWED_KEY, standIns } from '../standIns';
import type { PushMessaging, PushSettings } from './contract';

const settings = (): PushSettings => {
  const isAllowed = standIns.pushAuthorization === 'authorized';

  return {
    authorizationStatus: standIns.pushAuthorization,
    alert: isAllowed,
    badge: isAllowed,
    sound: isAllowed,
  };
};

export const push: PushMessaging = {
  settings: async () => settings(),
  request: async () => {
    if (standIns.pushAuthorization === 'not-determined') {
      standIns.pushAuthorization = 'authorized';
      globalThis.sessionStorage?.setItem(PUSH_ALLOWED_KEY, 'yes');
    }

    return settings();
  },
  token: async () => 'browser',
  onOpened: notificationListeners.subscribe,
  openedAtStart: async () => {
    const message = standIns.notificationAtStart;
    standIns.notificationAtStart = null;

    return message;
  },
  stop: async () => {},
  setBadgeCount: async count => {
    standIns.badgeCount = count;
  },
};
