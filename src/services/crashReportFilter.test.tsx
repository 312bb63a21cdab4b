import type * as Library from '@sentry/react-native';
import { NativeModules } from 'react-native';

import type { CrashReport, CrashReporter } from '../platform/crashReporter';
import { crashReportFilter } from './crashReportFilter';

const native = {
  initNativeSdk: async () => true,
  fetchNativeDeviceContexts: async () => ({ contexts: { device: { model: 'iPhone17,1' } } }),
  captureEnvelope: jest.fn(),
  addBreadcrumb: jest.fn(),
  disableNativeFramesTracking() {},
  setContext() {},
};

// The library looks for its native side as soon as it is loaded, and starts a timer that never ends.
NativeModules.RNSentry = native;
jest.useFakeTimers();
const { addBreadcrumb } = jest.requireActual<typeof Library>('@sentry/react-native');
const { crashReporter } = jest.requireActual<{ crashReporter: CrashReporter }>(
  '../platform/crashReporter/index',
);
jest.useRealTimers();

/** What leaves the phone. */
const sentAfter = async (fail: () => unknown) => {
  const sending = new Promise<string>(resolve => native.captureEnvelope.mockImplementation(resolve));
  fail();
  // A line each for the envelope and for what it holds, and then that itself.
  const [, , report = ''] = atob(await sending).split('\n');

  return JSON.parse(report) as CrashReport;
};

const query = 'text=Okafor+has+a+fever';

beforeAll(() => {
  jest.spyOn(console, 'info').mockReturnValue();
  // That of this test's React Native throws the error on.
  ErrorUtils.setGlobalHandler(() => {});
  const dsn = 'https://key@reports.example/1';
  crashReporter.start({ dsn, environment: 'test', filter: crashReportFilter });

  console.info('Okafor has a fever');
  const data = { method: 'GET', url: `https://api.example/v4/corvane/translate?${query}`, status_code: 0 };
  addBreadcrumb({ category: 'xhr', data });
  addBreadcrumb({ category: 'xhr', data: { ...data, url: 'file:///downloads/Okafor.pdf' } });
});

it.each<[string, () => unknown, CrashReport]>([
  [
    'a request',
    () =>
      crashReporter.captureException(new Error('Network Error'), {
        tags: { method: 'get', url: `corvane/translate?${query}`, status: 0, code: null },
        errorData: { code: 'not-translated', message: 'Okafor' },
        notification: { userId: 7, familyName: 'Okafor' },
      }),
    {
      exception: { values: [{ type: 'Error', value: 'Network Error' }] },
      tags: { method: 'get', url: 'corvane/translate', status: '0' },
      extra: { errorData: { code: 'not-translated' }, notification: { userId: 7 } },
    },
  ],
  [
    'a screen',
    () =>
      crashReporter.captureException(new TypeError('undefined is not a function'), {
        componentStack: '\n    at FamilyCard',
      }),
    {
      exception: { values: [{ type: 'TypeError', value: 'undefined is not a function' }] },
      extra: { componentStack: '\n    at FamilyCard' },
    },
  ],
  [
    'a call',
    () => crashReporter.captureException(new Error('Unable to open URL: tel:+12003000001 Okafor')),
    { exception: { values: [{ type: 'Error', value: 'Unable to open URL: tel:***' }] } },
  ],
  [
    'a deletion',
    () => crashReporter.captureException(new Error('Not deleted: “Okafor.pdf” couldn’t be removed.')),
    { exception: { values: [{ value: expect.stringMatching(/^Not deleted: \S+$/) }] } },
  ],
  [
    'code that throws a text',
    () => crashReporter.captureException('java.io.FileNotFoundException: /data/Okafor.pdf (No such file)'),
    { message: 'java.io.FileNotFoundException: /***' },
  ],
  [
    'code that nobody watches',
    () => {
      try {
        JSON.parse('{"family_name": Okafor');
      } catch (error) {
        ErrorUtils.getGlobalHandler()(error);
      }
    },
    { exception: { values: [{ type: 'SyntaxError' }] } },
  ],
])('the failure of %s is reported without what families write', async (_, fail, expected) => {
  const report = await sentAfter(fail);

  expect(report).toMatchObject(expected);
  expect(report).toMatchObject({
    exception: { values: [{ stacktrace: { frames: expect.arrayContaining([expect.anything()]) } }] },
    contexts: { device: { model: 'iPhone17,1' } },
    breadcrumbs: expect.arrayContaining([
      expect.objectContaining({ data: { method: 'GET', url: '/corvane/translate', status_code: 0 } }),
    ]),
  });
  expect(JSON.stringify([report, native.addBreadcrumb.mock.calls])).not.toMatch(/Okafor/);
});
