import { Platform } from 'react-native';

import { Environment, isIOS17OrHigher } from '.';

jest.mock('react-native', () => ({ Platform: { OS: 'ios', Version: '' } }));
jest.mock('../platform/appInfo', () => ({ appInfo: { environment: 'staging' } }));

it('selects by environment, where false is a value and null is none', () => {
  expect(Environment.select({ production: 'A', default: 'B' })).toBe('B');
  expect(Environment.select({ staging: false, default: true })).toBe(false);
  expect(Environment.select({ staging: null, default: true })).toBe(true);
  expect(Environment.select({ production: 'A' })).toBeUndefined();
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
