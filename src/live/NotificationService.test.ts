import { push, type PushMessage } from '../platform/push';
import { appStateListeners, standIns } from '../platform/standIns';
import { BackendService, PermissionService } from '../services';
import { userSlice } from '../store/slices';
import { makeUser } from '../store/testing/factories';
import { makeStore } from '../store/testing/store';
import type { NotificationData } from './NotificationData';
import { NotificationHandler } from './NotificationHandler';
import { NotificationService } from './NotificationService';
import type { ServiceSubscription } from './ServiceSubscription';

jest.mock('./handlers', () => ({}));

const message: PushMessage = { data: { 'action-notification-id': '7', 'action-type': 'no-op' } };
const settle = () => new Promise(setImmediate);

let subscriptions: ServiceSubscription[] = [];

/** What the chain was given, and whether the app then counted as opened by a notification. */
let handled: { record: NotificationData; isMarked?: boolean }[];

const startService = async () => {
  const store = makeStore();
  store.dispatch(userSlice.actions.updateLocalUser(makeUser({ id: 3 })));
  jest
    .spyOn(NotificationHandler.initialize(), 'handleRemoteNotification')
    .mockImplementation(record => async (_dispatch, getState) => {
      handled.push({ record, isMarked: getState().tempAppState.isAppOpenedViaNotification });
    });
  subscriptions = await store.dispatch(NotificationService.initialize());
  await settle();

  return store;
};

beforeEach(() => {
  handled = [];
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(BackendService, 'setMetadata').mockResolvedValue(undefined as never);
  standIns.pushAuthorization = 'authorized';
});
afterEach(() => {
  subscriptions.forEach(subscription => (subscription as { remove(): void }).remove());
  jest.restoreAllMocks();
});

it('follows the notification that started the app while the permission is still being asked for', async () => {
  jest.spyOn(PermissionService, 'requestPushPermission').mockReturnValue(new Promise(() => {}));
  standIns.notificationAtStart = message;
  await startService();

  expect(handled).toMatchObject([
    { record: { id: '7', actionType: 'no-op', userTappedOnNotification: true }, isMarked: undefined },
  ]);
  expect(subscriptions).toHaveLength(2);
});

it('marks a return by notification until it has been followed, also when it cannot be', async () => {
  const { getState } = await startService();
  standIns.openNotification(message);
  await settle();
  expect(handled).toMatchObject([{ record: { id: '7' }, isMarked: true }]);
  expect(getState().tempAppState.isAppOpenedViaNotification).toBe(false);

  standIns.openNotification({ data: null as never });
  await settle();
  expect(getState().tempAppState.isAppOpenedViaNotification).toBe(false);
});

it('sends the push token once, and again when it has changed', async () => {
  const { getState } = await startService();
  appStateListeners.notify('active');
  await settle();
  expect(BackendService.setMetadata).toHaveBeenCalledTimes(1);

  jest.spyOn(push, 'token').mockResolvedValue('new');
  appStateListeners.notify('active');
  await settle();
  expect(jest.mocked(BackendService.setMetadata).mock.calls).toEqual([
    [{ fcmToken: 'browser' }],
    [{ fcmToken: 'new' }],
  ]);
  expect(getState().firebase.fcmToken).toBe('new');
});

it('sends no push token without the permission', async () => {
  standIns.pushAuthorization = 'denied';
  await startService();

  expect(BackendService.setMetadata).not.toHaveBeenCalled();
});

it('registers nothing for a user who has gone while the question was open', async () => {
  let answer = () => {};
  const permission = await PermissionService.requestPushPermission();
  jest
    .spyOn(PermissionService, 'requestPushPermission')
    .mockReturnValue(new Promise(resolve => (answer = () => resolve(permission))));
  const { dispatch } = await startService();
  dispatch(userSlice.actions.updateLocalUser(makeUser({ id: 4, _nsVersion: 2 })));
  answer();
  await settle();

  expect(BackendService.setMetadata).not.toHaveBeenCalled();
});
