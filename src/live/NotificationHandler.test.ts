import { withErrorRecord } from '../errors';
import { crashReporter } from '../platform/crashReporter';
import { GlobalAction } from '../store/actions';
import { makeHttpError } from '../store/testing/makeHttpError';
import { makeStore } from '../store/testing/store';
import { Toast } from '../utils';
import { DataFetchService } from './DataFetchService';
import type { NotificationData } from './NotificationData';
import { NotificationHandler } from './NotificationHandler';

const mockSteps: string[] = [];
let mockFailure: string | undefined;
let mockError: unknown;

jest.mock('./handlers', () => {
  const names = ['NoOp', 'Availability', 'User', 'GroupChat', 'CareOffer', 'CareAsk', 'CareSwap', 'Fyi'];
  const makeHandler =
    (name: string) =>
    async ({ id }: { id?: string }) => {
      await Promise.resolve();
      mockSteps.push(`${id}: ${name}`);
      if (name === mockFailure) throw mockError;
    };

  return Object.fromEntries(names.map(name => [`${name}NotificationHandler`, makeHandler(name)]));
});

const makeRecord = (fields: Partial<NotificationData>): NotificationData => ({
  hasInAppAlert: false,
  userTappedOnNotification: false,
  ...fields,
});

const handle = (fields: Partial<NotificationData>, store = makeStore()) =>
  store.dispatch(NotificationHandler.initialize().handleRemoteNotification(makeRecord(fields)));

/** How many events got as far as the first handler. */
const countHandled = async (run: () => Promise<unknown>) => {
  mockSteps.length = 0;
  await run();

  return mockSteps.filter(step => step.endsWith('NoOp')).length;
};

beforeEach(() => {
  mockSteps.length = 0;
  mockFailure = undefined;
  mockError = new Error();
  NotificationHandler.initialize().handledNotificationsIds = [];
});
afterEach(() => jest.restoreAllMocks());

it('offers an event to one handler after the other', async () => {
  await handle({ id: 'a' });

  expect(mockSteps).toEqual([
    'a: NoOp',
    'a: Availability',
    'a: User',
    'a: GroupChat',
    'a: CareOffer',
    'a: CareAsk',
    'a: CareSwap',
    'a: Fyi',
  ]);
});

it('handles an event once that comes by push and by websocket', async () => {
  expect(await countHandled(() => Promise.all([handle({ id: 'a' }), handle({ id: 'a' })]))).toBe(1);
  // Of another type, it is another id.
  expect(await countHandled(() => Promise.all([handle({ id: 1 }), handle({ id: '1' })]))).toBe(2);
  expect(await countHandled(() => Promise.all([handle({}), handle({})]))).toBe(2);
});

it('follows a tap once, whether or not the websocket has brought its event before', async () => {
  const store = makeStore();
  const tap = () => handle({ id: 'b', userTappedOnNotification: true }, store);
  await handle({ id: 'b' });

  expect(await countHandled(() => Promise.all([tap(), tap()]))).toBe(1);
  expect(await countHandled(() => handle({ id: 'b' }))).toBe(0);

  // Another one was tapped since, somebody has signed out, and the app was ended: only what is stored is left.
  await handle({ id: 'c', userTappedOnNotification: true }, store);
  store.dispatch(GlobalAction.resetUserData());
  const { appState } = store.getState();
  jest.replaceProperty(NotificationHandler as never, 'instance' as never, undefined as never);
  const report = () => handle({ id: 'b', userTappedOnNotification: true }, makeStore({ appState }));
  expect(await countHandled(report)).toBe(0);
});

it('remembers the last hundred events', async () => {
  const ids = Array.from({ length: 100 }, (_, index) => index + 1);
  await Promise.all(ids.map(id => handle({ id })));

  expect(await countHandled(() => handle({ id: 1 }))).toBe(0);
  await handle({ id: 101 });
  expect(await countHandled(() => handle({ id: 1 }))).toBe(1);
});

it.each([
  [true, 1],
  [false, 0],
])('ends with the first failure, and tells the parent who tapped: %s', async (isTapped, toasts) => {
  mockFailure = 'User';
  const showToast = jest.spyOn(Toast, 'show').mockImplementation();
  const report = jest.spyOn(crashReporter, 'captureException').mockImplementation();

  const noteMissed = jest.spyOn(DataFetchService, 'noteMissed');

  await handle({ id: 'a', userTappedOnNotification: isTapped });

  expect(noteMissed).toHaveBeenCalled();
  expect(mockSteps.at(-1)).toBe('a: User');
  expect(report).toHaveBeenCalledTimes(1);
  expect(showToast).toHaveBeenCalledTimes(toasts);
  // It will not be tried again.
  expect(await countHandled(() => handle({ id: 'a' }))).toBe(0);
});

it.each([
  ['a chat that was left', makeHttpError(403), /that chat no longer exists/],
  [
    'what its handler has words for',
    withErrorRecord(makeHttpError(404), { message: 'Called off' }),
    /Called off/,
  ],
])('says what has become of %s', async (_, error, words) => {
  mockFailure = 'GroupChat';
  mockError = error;
  const showToast = jest.spyOn(Toast, 'show').mockImplementation();
  jest.spyOn(crashReporter, 'captureException').mockImplementation();

  await handle({ userTappedOnNotification: true });

  expect(JSON.stringify(showToast.mock.calls)).toMatch(words);
});
