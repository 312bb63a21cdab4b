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
