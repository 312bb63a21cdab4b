import { addEventListener, type NetInfoState } from '@react-native-community/netinfo';
import { File, Paths } from 'expo-file-system';
import * as Notifications from 'expo-notifications';
import * as SMS from 'expo-sms';
import * as ExpoUpdates from 'expo-updates';
import { Platform } from 'react-native';

import { expo as manifest } from '../../app.json';
import { settings } from '../config/settings';
import type { Attribution } from './attribution/contract';
import { connectivity } from './connectivity/index';
import { downloads } from './downloads/index';
import type { DeviceLinks } from './links/contract';
import { messageComposer } from './messageComposer/index';
import { push } from './push/index';
import { updates, type UpdateStatus } from './updates/index';

let mockPermission = { granted: true, canAskAgain: true };

jest.mock('@react-native-community/netinfo', () => ({
  addEventListener: jest.fn(),
  NetInfoStateType: { unknown: 'unknown' },
}));
jest.mock('expo-notifications', () => ({
  addNotificationResponseReceivedListener: jest.fn(),
  getLastNotificationResponse: jest.fn(),
  getDevicePushTokenAsync: jest.fn().mockRejectedValue(new Error('No Google services')),
  setBadgeCountAsync: jest.fn(),
  setNotificationChannelAsync: jest.fn(),
  dismissAllNotificationsAsync: jest.fn(),
  unregisterForNotificationsAsync: jest.fn(),
  getPermissionsAsync: async () => mockPermission,
  requestPermissionsAsync: jest.fn(async () => mockPermission),
  AndroidImportance: {},
  IosAuthorizationStatus: {},
}));
jest.mock('expo-sms', () => ({ isAvailableAsync: jest.fn(), sendSMSAsync: jest.fn() }));
jest.mock('expo-updates', () => ({
  isEnabled: true,
  isEmbeddedLaunch: true,
  updateId: 'shipped',
  addUpdatesStateChangeListener: () => ({ remove: () => {} }),
  checkForUpdateAsync: jest.fn(),
  fetchUpdateAsync: jest.fn(),
}));

const response = (request: object) =>
  ({ notification: { request: { content: {}, trigger: null, ...request } } }) as never;

describe('an opened notification', () => {
  const data = { 'action-type': 'no-op' };

  it.each([
    [
      'from Android',
      { trigger: { type: 'push', remoteMessage: { data, notification: { sound: 'alert.wav' } } } },
      'alert.wav',
    ],
    [
      'from iOS',
      { trigger: { type: 'push', payload: { ...data, aps: { sound: 'alert.wav' } } } },
      'alert.wav',
    ],
    [
      "from Android's tray, after the app was closed",
      { trigger: { type: 'push' }, content: { data } },
      undefined,
    ],
  ])('carries what the backend sent %s', (_, request, sound) => {
    const listener = jest.fn();
    push.onOpened(listener);
    jest.mocked(Notifications.addNotificationResponseReceivedListener).mock.lastCall?.[0](response(request));

    expect(listener).toHaveBeenCalledWith({ data, sound });
  });

  it('is given once when it started the app, and not to whoever signs in next', async () => {
    jest
      .mocked(Notifications.getLastNotificationResponse)
      .mockReturnValue(response({ trigger: { type: 'push', payload: data } }));

    expect(await push.openedAtStart()).toEqual({ data, sound: undefined });
    expect(await push.openedAtStart()).toBeNull();
  });
});

describe('push messages', () => {
  afterEach(() => jest.restoreAllMocks());

  it('clear the badge by a count that iOS accepts', async () => {
    await push.setBadgeCount(-1);

    expect(Notifications.setBadgeCountAsync).toHaveBeenLastCalledWith(0);
  });

  it('get their sound on Android from the channel that the manifest makes the default', async () => {
    jest.replaceProperty(Platform, 'OS', 'android');
    await push.request({ alert: true, badge: false, sound: true });
    const [id, channel] = jest.mocked(Notifications.setNotificationChannelAsync).mock.lastCall ?? [];

    expect(manifest.plugins).toContainEqual([
      'expo-notifications',
      expect.objectContaining({ defaultChannel: id, sounds: [expect.stringMatching(`/${channel?.sound}$`)] }),
    ]);
  });

  it('are asked for once on Android, whose answer brings the app to the front and so to the next call', async () => {
    jest.replaceProperty(Platform, 'OS', 'android');
    mockPermission = { granted: false, canAskAgain: true };
    const ask = () => push.request({ alert: true, badge: false, sound: true });

    expect([await ask(), await ask()]).toMatchObject([{ alert: false }, { alert: false }]);
    expect(Notifications.requestPermissionsAsync).toHaveBeenCalledTimes(1);
  });

  it('end with the sign-out, and those that are still shown go', async () => {
    await push.stop();

    expect(Notifications.dismissAllNotificationsAsync).toHaveBeenCalledTimes(1);
    expect(Notifications.unregisterForNotificationsAsync).toHaveBeenCalledTimes(1);
  });

  it("have no address in an Android build without Google's services file", async () => {
    jest.replaceProperty(Platform, 'OS', 'android');
    jest.mocked(Notifications.unregisterForNotificationsAsync).mockRejectedValue(new Error('No services'));

    expect(await push.token()).toBeNull();
    await push.stop();
  });
});

describe('the opening of the app', () => {
  const subscribe = jest.fn();
  const empty = { params: null, error: null };

  const start = (hasAttributionKey: boolean) => {
    const listener = jest.fn();
    jest.resetModules();
    jest.doMock('./buildChoices', () => ({ buildChoices: { hasAttributionKey } }));
    jest.doMock('react-native-branch', () => ({ default: { subscribe } }));
    jest.requireActual<{ attribution: Attribution }>('./attribution/index').attribution.subscribe(listener);

    return listener;
  };

  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('is reported at once in a build without an attribution key', () => {
    const listener = start(false);
    jest.advanceTimersByTime(0);

    expect(listener.mock.calls).toEqual([[empty]]);
    expect(subscribe).not.toHaveBeenCalled();
  });

  it('is reported after five seconds of silence, and a late link still counts', () => {
    const listener = start(true);
    jest.advanceTimersByTime(4999);
    expect(listener).not.toHaveBeenCalled();

    const params = { '~referring_link': 'https://to.tandrel.example/partner' };
    jest.advanceTimersByTime(1);
    subscribe.mock.lastCall[0]({ params });

    expect(listener.mock.calls).toEqual([[empty], [{ ...empty, params }]]);
  });
});

it.each([
  [false, 'https://api.tandrel.example/v4/verify'],
  [true, null],
])(
  'was opened by a link, unless Android took it from the recent apps: %s',
  async (isOpenedFromRecents, link) => {
    jest.resetModules();
    jest.doMock('./nativePhone', () => ({ nativePhone: { isOpenedFromRecents: () => isOpenedFromRecents } }));
    const { Linking } = jest.requireActual<typeof import('react-native')>('react-native');
    jest.spyOn(Linking, 'getInitialURL').mockResolvedValue('https://api.tandrel.example/v4/verify');
    const { links } = jest.requireActual<{ links: DeviceLinks }>('./links/index');

    expect(await links.initial()).toBe(link);
  },
);

it('has every invite link opened by the app on Android, where a path counts for all hosts of its filter', () => {
  const hosts = manifest.android.intentFilters
    .filter(({ data }) => !data.some(place => 'pathPrefix' in place))
    .flatMap(({ data }) => data.map(({ host }) => host));

  expect(hosts).toEqual(settings.attributionDomains);
});

describe('the message composer', () => {
  const compose = (isAvailable: boolean, sending: Promise<SMS.SMSResponse>) => {
    jest.mocked(SMS.isAvailableAsync).mockResolvedValue(isAvailable);
    jest.mocked(SMS.sendSMSAsync).mockReturnValue(sending);

    return messageComposer.compose({ recipient: '+12003004000', text: 'Join us' });
  };

  it('tells its failures apart', async () => {
    const answered = (result: SMS.SMSResponse['result']) => Promise.resolve({ result });

    await expect(compose(true, answered('sent'))).resolves.toBe('sent');
    await expect(compose(true, answered('cancelled'))).rejects.toMatchObject({ code: 'Cancelled' });
    await expect(compose(true, Promise.reject(new Error()))).rejects.toMatchObject({ code: 'Failed' });
    await expect(compose(false, answered('sent'))).rejects.toMatchObject({ code: 'NotSupported' });
  });
});

describe('an update of the scripts', () => {
  const sync = () =>
    new Promise<UpdateStatus[]>(resolve => {
      const seen: UpdateStatus[] = [];
      const last: UpdateStatus[] = ['up-to-date', 'update-installed', 'unknown-error'];

      updates.sync({
        onProgress: () => {},
        onStatus: status => {
          seen.push(status);

          if (last.includes(status)) {
            resolve(seen);
          }
        },
      });
    });

  it('is downloaded for the next restart, and an unreachable server is no update', async () => {
    jest.spyOn(console, 'warn').mockImplementation(() => {});
    jest.mocked(ExpoUpdates.checkForUpdateAsync).mockRejectedValueOnce(new Error('unreachable'));

    expect(await sync()).toEqual(['checking-for-update', 'unknown-error']);
    expect(await updates.metadata()).toBeNull();

    const manifest = { id: 'v7' };
    jest.mocked(ExpoUpdates.checkForUpdateAsync).mockResolvedValue({ manifest } as never);
    jest.mocked(ExpoUpdates.fetchUpdateAsync).mockResolvedValue({ manifest } as never);

    expect(await sync()).toEqual([
      'checking-for-update',
      'downloading-package',
      'installing-update',
      'update-installed',
    ]);
    expect(await updates.metadata()).toEqual({ label: 'v7', isPending: true });

    const wayBack = { manifest: undefined, isRollBackToEmbedded: true };
    jest.mocked(ExpoUpdates.checkForUpdateAsync).mockResolvedValue(wayBack as never);
    jest.mocked(ExpoUpdates.fetchUpdateAsync).mockResolvedValue(wayBack as never);

    expect(await sync()).toContain('update-installed');
    expect(await updates.metadata()).toBeNull();
  });
});

it.each([
  ['unknown', null],
  ['none', false],
])('a network of type "%s" has isConnected: %s', (type, isConnected) => {
  const listener = jest.fn();
  connectivity.subscribe(listener);
  const reading = { type, isConnected: false, isInternetReachable: false, details: null };
  jest.mocked(addEventListener).mock.lastCall?.[0](reading as NetInfoState);

  expect(listener).toHaveBeenCalledWith({ isConnected, isInternetReachable: isConnected });
});

it('keeps a download only once it is complete, and until the sign-out', async () => {
  const place = { folder: 'a1', name: 'rota.xlsx' };
  const download = () => downloads.download('https://media.example/rota.xlsx', place, () => {});
  const answer = (text: string, failure?: Error) =>
    jest.spyOn(File, 'downloadFileAsync').mockImplementationOnce(async (_, target) => {
      const file = target as File;
      file.create({ overwrite: true });
      await file.write(text);
      if (failure) throw failure;

      return file;
    });

  answer('ro', new Error('cut off'));
  await expect(download()).rejects.toThrow('cut off');
  expect(await downloads.find(place)).toBeUndefined();

  answer('rota');
  const copy = await download();
  expect(await downloads.find(place)).toBe(copy);

  const [shownPdf, picture] = ['5f2c.pdf', 'picture.png'].map(name => new File(Paths.cache, name));
  shownPdf?.create();
  picture?.create();
  await downloads.clear();
  await downloads.clear();
  expect(await downloads.find(place)).toBeUndefined();
  expect([shownPdf?.exists, picture?.exists]).toEqual([false, true]);
});
