/*
 * Checks the error path from the outside: each test builds a failure, runs the function that
 * `handleError` returns, and looks at the toast queue, the crash reports and the sign-out calls.
 * The crash reporter and the app's version are replaced, while `Toast` is the real one. A fake
 * connection stands for the signed-in user 7 with the token "now". The last tests compare the
 * installed version with announced ones.
 */
import { AxiosError, AxiosHeaders } from 'axios';

import { appConfig } from '../config';
import { crashReporter } from '../platform/crashReporter';
import { Toast } from '../utils';
import { compareAppVersionTo, connectErrors, CorvaneError, handleError, heldBack, isRefusal } from '.';

jest.mock('../platform/crashReporter', () => ({ crashReporter: { captureException: jest.fn() } }));
// Pins the installed app to 2.14.0, build 120, which the comparison table below counts on; the
// rest of the config stays real.
jest.mock('../config', () => ({
  ...jest.requireActual('../config'),
  appConfig: { AppInfo: { environment: 'development', version: '2.14.0', build: 120 } },
}));

const signOut = jest.fn();
const report = () => jest.mocked(crashReporter.captureException).mock.calls;
/**
 * Flattens each queued toast, so that a test can compare its texts and its duration in one object.
 */
const shown = () => Toast.queue.map(({ props, visibilityTime }) => ({ ...props, visibilityTime }));

/**
 * Builds a failure with an answer. The token goes into the request's own headers, because that is
 * where `handleError` reads it to tell which sign-in the request belonged to.
 */
const answered = (status: number, data: unknown, token?: string) => {
  const headers = new AxiosHeaders(token ? { Authorization: `Token ${token}` } : {});
  const config = { url: '/corvane/refresh', method: 'get', headers };

  return new AxiosError('Request failed', 'ERR_BAD_REQUEST', config, undefined, {
    status,
    data,
    statusText: 'No',
    headers: {},
    config,
  });
};

/**
 * `isQuickNetworkError` asks for a code of exactly null, which the constructor does not set, so it
 * is assigned here. With undefined the report would get the level "error" instead of "warning".
 */
const lost = () => Object.assign(new AxiosError('Network Error'), { code: null });
const timedOut = () => new AxiosError('timeout of 20000ms exceeded', 'ECONNABORTED');

beforeEach(() => {
  jest.clearAllMocks();
  // `clearAllMocks` does not touch the real queue, so toasts of an earlier test would otherwise be
  // counted again.
  Toast.queue = [];
  connectErrors({ signOut, signedInUserId: () => 7, currentToken: () => 'now' });
});

describe('what the user reads', () => {
  const entry = { id: 'app.x', defaultMessage: 'X' };

  // The rows follow the order of precedence. The two rows with the action's text "Its" differ only
  // in the caller's message: undefined lets that text through, null rules it out and leads to the
  // text for a lost connection.
  it.each([
    ['the words of the backend', answered(400, { userError: 'Full!' }), 'Mine', { message: 'Full!' }],
    ["the caller's text", lost(), 'Mine', { message: 'Mine' }],
    ["the caller's catalogue entry, as a title", new Error('x'), entry, { title: entry }],
    ["the action's text", Object.assign(lost(), { data: { message: 'Its' } }), undefined, { message: 'Its' }],
    [
      'none of an action where the caller wants none',
      Object.assign(lost(), { data: { message: 'Its' } }),
      null,
      { message: 'You lost your connection. 😢' },
    ],
    ['a lost connection', lost(), undefined, { message: 'You lost your connection. 😢' }],
    [
      'anything else',
      timedOut(),
      undefined,
      { message: expect.stringMatching(/^Oops! We bumbled that one/) },
    ],
  ])('%s', async (_name, error, message, props) => {
    await handleError(error, message)();

    expect(shown()).toEqual([expect.objectContaining({ ...props, visibilityTime: 2500 })]);
  });

  // Jest numbers the calls of all mocks in one sequence, which makes the order of `hide` and
  // `onPress` comparable. If `onPress` never ran, the fallback 0 makes the comparison fail.
  it('hides the toast and then runs the press action with the state', async () => {
    const getState = () => ({ id: 1 });
    const onPress = jest.fn();
    const hide = jest.spyOn(Toast, 'hide');

    await handleError(new Error('x'), 'Mine', {}, true, onPress)(undefined, getState);
    shown()[0]?.onPress?.();

    expect(onPress).toHaveBeenCalledWith(getState);
    expect(hide.mock.invocationCallOrder[0]).toBeLessThan(onPress.mock.invocationCallOrder[0] ?? 0);
  });

  // Suppressing the toast must not suppress the crash report.
  it.each([false, null])('nothing when the toast is %s', async showToast => {
    await handleError(new Error('x'), 'Mine', {}, showToast)();

    expect(shown()).toEqual([]);
    expect(report()).toHaveLength(1);
  });
});

describe('the crash report', () => {
  // The caller's level wins because `logError` spreads the extra fields after its own. The exact
  // match on the list also proves that one failure gives one report.
  it.each([
    ['a lost connection', lost(), {}, 'warning'],
    ['a time-out', timedOut(), {}, 'warning'],
    ['any other failure', new CorvaneError(1001), {}, 'error'],
    ["the caller's own level", new Error('x'), { level: 'info' }, 'info'],
  ])('has the level of %s', async (_name, error, extra, level) => {
    await handleError(error, undefined, extra)();

    expect(report()).toEqual([[error, expect.objectContaining({ level, user: { id: 7 } })]]);
  });

  // The caller's fields stand at the top level of the report, next to the tags taken from the
  // axios error.
  it('names the request', async () => {
    await handleError(answered(400, { detail: 'x' }), undefined, { chatId: 1 })();

    expect(report()[0]?.[1]).toMatchObject({
      chatId: 1,
      tags: { method: 'get', url: '/corvane/refresh', status: 400, code: 'ERR_BAD_REQUEST' },
    });
  });
});

// A held-back request has no status, so `isRefusal` recognises it by the code in its record. The
// same record supplies the text of the toast.
it('tells why the app held a request back, and takes it for no failure', async () => {
  const error = heldBack('Please check the time.');
  await handleError(error)();

  expect(isRefusal(error)).toBe(true);
  expect(shown()).toEqual([expect.objectContaining({ message: 'Please check the time.' })]);
  expect(report()).toEqual([]);
});

// Only the first row meets all conditions: status 403, the exact detail, and a token equal to the
// current one. Each other row breaks one of them and must leave the user signed in.
it.each([
  ['a revoked token', answered(403, { detail: 'Invalid token.' }, 'now'), 1],
  ['the token of an earlier sign-in', answered(403, { detail: 'Invalid token.' }, 'before'), 0],
  ['a request without a token', answered(403, { detail: 'Invalid token.' }), 0],
  ['another refusal', answered(403, { detail: 'Not yours.' }, 'now'), 0],
  ['another status', answered(401, { detail: 'Invalid token.' }, 'now'), 0],
])('signs out only for a revoked token that is still in use: %s', async (_name, error, times) => {
  await handleError(error)();

  expect(signOut).toHaveBeenCalledTimes(times);
});

// Three things fail here: the request, the sign-out and the toast. Each must be reported once. The
// messages are sorted because the sign-out is not awaited, so its report has no fixed place;
// capitals sort before small letters.
it('never rejects', async () => {
  signOut.mockRejectedValueOnce(new Error('busy'));
  jest.spyOn(Toast, 'show').mockImplementationOnce(() => {
    throw new Error('broken');
  });

  await handleError(answered(403, { detail: 'Invalid token.' }, 'now'))();

  expect(
    report()
      .map(([error]) => (error as Error).message)
      .sort(),
  ).toEqual(['Request failed', 'broken', 'busy']);
});

// The build counts only when all three numbers are equal: 2.13.9 is older than 2.14.0 even with
// build 500. The preview of 2.14.0 ranks below the release, and "2.15" lacks a third number, so it
// is unreadable and gives 1.
it.each([
  ['2.14.0', 121, -1],
  ['2.14.0', 120, 0],
  ['2.13.9', 500, 1],
  ['2.14.1', 1, -1],
  ['2.14.0-beta.1', 500, 1],
  ['2.15', 1, 1],
])('compares itself with %s (%i)', (version, build, result) => {
  expect(compareAppVersionTo(version, build)).toBe(result);
});

// "dev" contains no digits, so the function returns 1 before it compares anything.
it('is never the older one when its own version is unknown', () => {
  jest.replaceProperty(appConfig.AppInfo, 'version', 'dev');

  expect(compareAppVersionTo('9.0.0', 1)).toBe(1);
});
