import { Platform } from 'react-native';

import { Environment, isIOS17OrHigher } from '.';
import { settings } from './settings';

jest.mock('react-native', () => ({ Platform: { OS: 'ios', Version: '' } }));
jest.mock('../platform/appInfo', () => ({ appInfo: { environment: 'staging' } }));

it('selects by environment, where false is a value and null is none', () => {
  expect(Environment.select({ production: 'A', default: 'B' })).toBe('B');
  expect(Environment.select({ staging: false, default: true })).toBe(false);
  expect(Environment.select({ staging: null, default: true })).toBe(true);
  expect(Environment.select({ production: 'A' })).toBeUndefined();
});

describe('the development backend', () => {
  const phone = { document: undefined, location: undefined, __DEV__: true };
  const page = { document: {}, location: { origin: 'http://localhost:41234' }, __DEV__: true };

  afterEach(() => {
    Object.assign(globalThis, phone);
    delete process.env.EXPO_PUBLIC_BACKEND;
  });

  it.each([
    ['where it came from, by a built page', { ...page, __DEV__: false }, 'http://localhost:41234', false],
    ["at its usual port, by the development server's page", page, 'http://localhost:8080', true],
    ["beside Android's emulator, by a phone", phone, 'http://10.0.2.2:8080', true],
  ])('is asked %s', (_, surroundings, usual, hasChoice) => {
    const addressWith = (chosen: string) => {
      process.env.EXPO_PUBLIC_BACKEND = chosen;
      jest.resetModules();
      return jest.requireActual<typeof import('./settings')>('./settings').settings.developmentBackend;
    };
    Object.assign(globalThis, surroundings);

    expect(addressWith('')).toBe(usual);
    expect(addressWith('http://192.168.1.5:8080')).toBe(hasChoice ? 'http://192.168.1.5:8080' : usual);
  });
});

it.each(['staging', 'production'])('a %s build has no development address and no plain HTTP', environment => {
  const { developmentBackend, ...rest } = settings;
  const chosen = JSON.stringify(rest, (_, value) =>
    value.development ? (value[environment] ?? value.default) : value,
  );

  expect(chosen).toContain('https://');
  expect(chosen).not.toContain(developmentBackend);
  expect(chosen).not.toMatch(/(http|ws):/);
});

it.each([
  ['ios', '17.0', true],
  ['ios', '16.7.2', false],
  ['ios', 'x', false],
  ['android', '34', false],
])('on %s %s answers %s', (os, version, expected) => {
  Object.assign(Platform, { OS: os, Version: version });
  expect(isIOS17OrHigher()).toBe(expected);
});
