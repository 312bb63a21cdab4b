import { Platform } from 'react-native';

import { appConfig } from '../config';
import { startAnalyticsClient, type AnalyticsClient } from '../platform/analyticsClient';
import { carrier } from '../platform/carrier';
import { links } from '../platform/links';
import { messageComposer } from '../platform/messageComposer';
import { permissions } from '../platform/permissions';
import { push, type PushSettings } from '../platform/push';
import { secureStore } from '../platform/secureStore';
import { sound } from '../platform/sound';
import {
  AnalyticsService,
  identifyUser,
  KeychainService,
  LocationInfoService,
  MessageService,
  PermissionService,
  PlatformService,
  SoundService,
  transformTranslations,
} from '.';

jest.mock('../platform/analyticsClient');

const onPlatform = (os: string) => jest.replaceProperty(Platform, 'OS', os as never);

const pushSettings = (changes: Partial<PushSettings>): PushSettings => ({
  authorizationStatus: 'denied',
  alert: false,
  badge: false,
  sound: false,
  ...changes,
});

afterEach(() => jest.restoreAllMocks());

describe('the token', () => {
  it('is only ours under our own account name', async () => {
    const get = jest.spyOn(secureStore, 'get');

    get.mockResolvedValueOnce({ account: 'tandrel', password: 'abc' });
    expect(await KeychainService.getAccessToken()).toBe('abc');
    get.mockResolvedValueOnce({ account: 'other', password: 'abc' });
    expect(await KeychainService.getAccessToken()).toBeNull();
    get.mockResolvedValueOnce(null);
    expect(await KeychainService.getAccessToken()).toBeNull();
  });

  it('is written unless empty, and a failure reaches the caller', async () => {
    const set = jest.spyOn(secureStore, 'set').mockRejectedValue(new Error('locked'));

    await KeychainService.setAccessToken('');
    expect(set).not.toHaveBeenCalled();
    await expect(KeychainService.setAccessToken('abc')).rejects.toThrow('locked');
  });
});

describe('permissions', () => {
  it.each([
    ['granted', 'granted', true],
    ['limited', 'limited', true],
    ['blocked', 'denied', false],
    ['denied', 'not-determined', false],
    ['unavailable', 'not-determined', false],
  ] as const)('reads "%s" as "%s"', async (answer, status, isGranted) => {
    jest.spyOn(permissions, 'check').mockResolvedValue(answer);

    expect(await PermissionService.getCameraPermission()).toMatchObject({
      status,
      rawValue: status,
      isGranted,
    });
  });

  it.each([
    ['ios', pushSettings({ authorizationStatus: 'provisional' }), 'granted', 'provisional'],
    ['ios', pushSettings({ authorizationStatus: 'authorized' }), 'granted', 'granted'],
    ['android', pushSettings({ authorizationStatus: 'authorized', sound: true }), 'denied', 'denied'],
    ['android', pushSettings({ alert: true }), 'granted', 'granted'],
  ])('for push on %s', async (os, settings, status, rawValue) => {
    onPlatform(os);
    jest.spyOn(push, 'settings').mockResolvedValue(settings);

    expect(await PermissionService.getPushPermission()).toMatchObject({
      status,
      rawValue,
      details: settings,
    });
  });
});

describe('analytics', () => {
  const client = { identify: jest.fn(), track: jest.fn() };

  it('drops events until it is started, then names the household by text', async () => {
    jest.mocked(startAnalyticsClient).mockReturnValue(client as unknown as AnalyticsClient);
    jest.spyOn(permissions, 'check').mockResolvedValue('granted');
    jest.spyOn(push, 'settings').mockResolvedValue(pushSettings({}));

    const user = { id: 42, directories: [12, 3, 7].map(id => ({ id })) } as Parameters<
      typeof identifyUser
    >[0];

    AnalyticsService.track('early');
    await identifyUser(user);
    await AnalyticsService.initialize();
    await identifyUser(user);

    expect(client.track).not.toHaveBeenCalled();
    expect(client.identify.mock.calls).toEqual([
      [
        '42',
        { directoryIDs: [3, 7, 12], perms: expect.stringMatching(/^{"contactsPermission":"granted","push/) },
      ],
    ]);
  });
});

describe('sounds', () => {
  const play = (loading: Promise<unknown>, volumes: number[]) => {
    const player = { setVolume: jest.fn(), play: jest.fn(), release: jest.fn() };
    jest.spyOn(sound, 'prepareSession').mockResolvedValue();
    const systemVolume = jest.spyOn(appConfig.AppInfo, 'getSystemVolume');

    volumes.forEach(volume => systemVolume.mockResolvedValueOnce(volume));
    jest.spyOn(sound, 'load').mockReturnValue(loading.then(() => player));

    return new Promise<{ player: typeof player; error: unknown }>(resolve =>
      SoundService.play('wave.mp3', error => resolve({ player, error })),
    );
  };

  it.each([
    [0.5, 0.5, 0.4],
    [0.5, 1, 0.2],
    [0.1, 0.1, 1],
    [0.1, 0.4, 0.25],
    [0.5, 0.1, 1],
    [0, 0, 1],
  ])('with the system at %d, then %d, plays at %d', async (before, current, volume) => {
    const { player, error } = await play(Promise.resolve(), [before, current]);

    expect(error).toBeUndefined();
    expect(player.play).toHaveBeenCalledTimes(1);
    expect(player.setVolume).toHaveBeenCalledWith(expect.closeTo(volume));
  });

  it('reports a sound that cannot be loaded', async () => {
    const failure = new Error('missing');
    const { error } = await play(Promise.reject(failure), [1]);

    expect(error).toBe(failure);
  });
});

it.each([
  ['gb', 'GB'],
  ['xx', undefined],
  [null, undefined],
])('takes the country of the carrier "%s" as %s', async (answer, country) => {
  jest.spyOn(carrier, 'isoCountryCode').mockResolvedValue(answer);

  expect(await LocationInfoService.getCountryCode()).toBe(country);
});

it('marks what the person has already seen in the composer', async () => {
  const compose = jest.spyOn(messageComposer, 'compose');
  const log = jest.spyOn(console, 'error').mockImplementation();

  compose.mockRejectedValueOnce(Object.assign(new Error('x'), { code: 'Cancelled' }));
  await expect(MessageService.send('+1', 'Hi')).rejects.toMatchObject({ handled: true });
  expect(log).not.toHaveBeenCalled();
  compose.mockRejectedValueOnce(new Error('y'));
  await expect(MessageService.send('+1', 'Hi')).rejects.not.toHaveProperty('handled');
  expect(log).toHaveBeenCalledWith('Unable to send message.  Error: Error: y');
});

it.each([
  ['ios', 'sms:+12003000001&body=You%20%26%20me%3F'],
  ['android', 'sms:+12003000001?body=You%20%26%20me%3F'],
])('opens the messaging app of %s with the whole text', async (os, url) => {
  onPlatform(os);

  const open = jest.spyOn(links, 'open').mockResolvedValue();

  await PlatformService.openMessagingApp({ phoneNumber: '+12003000001', messageBody: 'You & me?' });
  expect(open).toHaveBeenCalledWith(url);
});

it.each([
  ['ios', 0, [[-1]]],
  ['ios', 3, [[3]]],
  ['android', 3, []],
])('sets the badge of %s from %d', async (os, count, calls) => {
  onPlatform(os);

  const setBadgeCount = jest.spyOn(push, 'setBadgeCount').mockResolvedValue();

  await PlatformService.setBadgeCount(count);
  expect(setBadgeCount.mock.calls).toEqual(calls);
});

it('keeps the later text of a message that is listed twice', () => {
  const list = [
    { messageId: 'a', text: 'old' },
    { messageId: 'b', text: 'b' },
    { messageId: 'a', text: 'new' },
  ];

  expect(transformTranslations(list)).toEqual({ a: 'new', b: 'b' });
  expect(transformTranslations()).toEqual({});
});
