import { settings } from '../config/settings';
import { appStateListeners } from '../platform/standIns';
import { backendClock, BackendService, KeychainService } from '../services';
import type { AppThunk } from '../store';
import { AppDataAction, AppStateAction } from '../store/actions';
import { userSlice } from '../store/slices';
import { makeUser } from '../store/testing/factories';
import { makeStore } from '../store/testing/store';
import { DataFetchService } from './DataFetchService';
import { NotificationHandler } from './NotificationHandler';
import type { ServiceSubscription } from './ServiceSubscription';
import { WebsocketService } from './WebsocketService';

jest.mock('./handlers', () => ({}));

const mockReports: ((reading: { isConnected: boolean }) => void)[] = [];
jest.mock('../platform/connectivity', () => ({
  connectivity: {
    subscribe: (listener: (typeof mockReports)[number]) => {
      mockReports.push(listener);
      return { remove: () => {} };
    },
  },
}));

class FakeSocket {
  static all: FakeSocket[] = [];
  static get latest() {
    return FakeSocket.all.at(-1) as FakeSocket;
  }

  onopen?: (() => void) | null;
  onmessage?: ((event: { data: string }) => void) | null;
  onclose?: ((event: { code: number }) => void) | null;
  sent: string[] = [];
  closedWith?: number;

  constructor(readonly url: string) {
    FakeSocket.all.push(this);
  }

  send = (text: string) => this.sent.push(text);
  close = (code: number) => {
    this.closedWith = code;
  };
  receive = (message: unknown) => this.onmessage?.({ data: JSON.stringify(message) });
  answer = () => {
    this.onopen?.();
    this.receive({ authenticated: true });
  };
  drop = (code = 1006) => this.onclose?.({ code });
}

const minute = 60_000;

const makeSelf = (version: number) => makeUser({ _nsVersion: version });

let running: ServiceSubscription[] = [];
let handled: unknown[];
let refreshes: number;

const thunk =
  (effect: () => void): AppThunk<Promise<void>> =>
  async () =>
    effect();

const start = async (userId: number) => {
  const store = makeStore();
  store.dispatch(userSlice.actions.updateLocalUser({ id: userId }));
  running = await store.dispatch(WebsocketService.start());

  return store;
};

const stop = () => {
  running.forEach(subscription =>
    'unsubscribe' in subscription ? subscription.unsubscribe() : subscription.remove(),
  );
  running = [];
};

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds);
const nowInSeconds = () => Math.floor(Date.now() / 1000);
const send = (id: string, timestamp?: number) =>
  FakeSocket.latest.receive({ action_notification_id: id, timestamp });

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-02T09:00:00.400Z') });
  Object.assign(globalThis, { WebSocket: FakeSocket });
  backendClock.observe(new Date().toUTCString());
  FakeSocket.all = [];
  mockReports.length = 0;
  handled = [];
  refreshes = 0;
  jest.spyOn(console, 'debug').mockImplementation();
  jest.spyOn(KeychainService, 'getAccessToken').mockResolvedValue('secret');
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(makeSelf(0));
  jest.spyOn(AppDataAction, 'fetchAppData').mockImplementation(() => thunk(() => (refreshes += 1)));
  jest
    .spyOn(NotificationHandler.initialize(), 'handleRemoteNotification')
    .mockImplementation(({ id }) => thunk(() => handled.push(id)));
});
afterEach(() => {
  stop();
  jest.useRealTimers();
  jest.restoreAllMocks();
});

it('says who it is and takes events from the moment of the start on', async () => {
  await start(7);
  const { latest } = FakeSocket;
  expect(latest.url).toBe(settings.socketAddresses.development.replace('{userId}', '7'));

  latest.answer();
  expect(latest.sent).toEqual(['{"token":"secret"}']);

  send('as old as the clocks may differ', nowInSeconds() - 3);
  send('older', nowInSeconds() - 4);
  send('without a time');
  latest.onmessage?.({ data: 'no JSON' });
  await pass(0);

  expect(handled).toEqual(['as old as the clocks may differ']);
  expect(refreshes).toBe(0);
});

it('compares an event that waited in the background with the time of the return', async () => {
  await start(7);
  FakeSocket.latest.answer();
  appStateListeners.notify('background');

  await pass(minute);
  send('came in the background', nowInSeconds());
  send('sent as the parent returns', nowInSeconds() + 5);
  await pass(4600);
  expect(handled).toEqual([]);

  appStateListeners.notify('active');
  await pass(1000);
  expect(handled).toEqual(['sent as the parent returns']);
});

it.each([-300, 300])("goes by the backend's clock when that is %s seconds ahead", async ahead => {
  await start(7);
  backendClock.observe(new Date(Date.now() + ahead * 1000).toUTCString());
  send('new', nowInSeconds() + ahead);
  send('old', nowInSeconds() + ahead - 5);
  await pass(0);

  expect(handled).toEqual(['new']);
});

it('reconnects at once and then every 65 seconds until it is answered', async () => {
  await start(7);
  FakeSocket.latest.answer();
  FakeSocket.latest.drop();
  await pass(0);
  expect(FakeSocket.all).toHaveLength(2);

  // A failure during the pause starts no second loop.
  FakeSocket.latest.drop();
  await pass(64_999);
  expect(FakeSocket.all).toHaveLength(2);
  await pass(1);
  expect(FakeSocket.all).toHaveLength(3);

  FakeSocket.latest.answer();
  await pass(5 * minute);
  expect(FakeSocket.all).toHaveLength(3);
});

const loseNetwork = () => {
  for (const isConnected of [false, true]) mockReports.forEach(report => report({ isConnected }));
};

const leaveFor = async (milliseconds: number) => {
  appStateListeners.notify('background');
  await pass(milliseconds);
  appStateListeners.notify('active');
};

it.each([
  ['when the network returns', loseNetwork, 2],
  ['after a long absence', () => leaveFor(2 * minute), 2],
  ['not after a short one', () => leaveFor(minute / 2), 1],
])('trusts no socket that may have died unnoticed: %s', async (_, happen, sockets) => {
  await start(7);
  FakeSocket.latest.answer();
  await happen();
  await pass(0);

  expect(FakeSocket.all).toHaveLength(sockets);
});

it('waits for no pause once the network has returned', async () => {
  await start(7);
  FakeSocket.latest.drop();
  await pass(0);
  FakeSocket.latest.drop();
  loseNetwork();
  await pass(0);

  expect(FakeSocket.all).toHaveLength(3);
});

it('leaves what comes after a reconnection in the background to its notification', async () => {
  await start(7);
  FakeSocket.latest.answer();
  appStateListeners.notify('background');
  FakeSocket.latest.drop();
  await pass(0);
  FakeSocket.latest.answer();
  send('not seen yet', nowInSeconds());
  await pass(5000);

  expect(handled).toEqual([]);
});

it('brings what came in the background also when the return does not refresh', async () => {
  const { dispatch } = await start(7);
  running.push(...(await dispatch(DataFetchService.fetchData())));
  FakeSocket.latest.answer();
  await pass(minute);
  const before = refreshes;
  dispatch(AppStateAction.setIsAppOpenedViaNotification(true));
  appStateListeners.notify('background');
  await pass(5000);
  send('about another chat', nowInSeconds());
  await pass(5000);
  appStateListeners.notify('active');
  await pass(minute);

  expect(handled).toEqual([]);
  expect(refreshes - before).toBe(1);
});

it('gives up an attempt that was never answered when the next one begins', async () => {
  await start(7);
  FakeSocket.latest.drop();
  await pass(65_000);

  expect(FakeSocket.all.map(({ closedWith }) => closedWith)).toEqual([undefined, 1000, undefined]);
});

it('goes on trying when the token cannot be read', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(KeychainService, 'getAccessToken').mockRejectedValue(new Error('locked'));
  await start(7);
  await pass(0);
  expect(FakeSocket.all).toHaveLength(0);

  jest.spyOn(KeychainService, 'getAccessToken').mockResolvedValue('secret');
  await pass(65_000);
  expect(FakeSocket.all).toHaveLength(1);
});

it('asks for news every ten seconds while no websocket answers', async () => {
  const { dispatch } = await start(7);
  running.push(...(await dispatch(DataFetchService.fetchData())));
  dispatch(AppStateAction.setTempVars({ fullRefreshVersion: 20 }));
  jest.mocked(BackendService.getMyUserInfo).mockResolvedValue(makeSelf(20));
  FakeSocket.latest.answer();
  await pass(minute);
  expect(BackendService.getMyUserInfo).toHaveBeenCalledTimes(1);

  FakeSocket.latest.drop();
  await pass(1000);
  FakeSocket.latest.answer();
  await pass(1000);
  // The pause after the first loss holds up the next attempt.
  FakeSocket.latest.drop();
  await pass(20_000);
  expect(refreshes).toBe(0);

  jest.mocked(BackendService.getMyUserInfo).mockResolvedValue(makeSelf(21));
  await pass(10_500);
  expect(refreshes).toBe(1);
});

it.each([
  ['nothing has happened since', 20, 20, 0],
  ['something has happened since', 20, 21, 1],
  ['the refresh of the start has failed', undefined, 20, 1],
])('after a start, when %s, refreshes again: %s, %s, %s', async (_, refreshed, version, expected) => {
  jest.mocked(BackendService.getMyUserInfo).mockResolvedValue(makeSelf(version));
  const { dispatch } = await start(7);
  FakeSocket.latest.answer();
  await pass(2000);
  // The refresh of the start was slower than the websocket.
  dispatch(AppStateAction.setTempVars({ fullRefreshVersion: refreshed }));
  await pass(minute);

  expect(refreshes).toBe(expected);
});

it('leaves that refresh to the return to the app when both come together', async () => {
  const onReturn = await makeStore().dispatch(DataFetchService.fetchData());
  await start(7);
  FakeSocket.latest.answer();
  appStateListeners.notify('background');
  appStateListeners.notify('active');
  FakeSocket.latest.drop();
  await pass(100);
  FakeSocket.latest.answer();
  await pass(minute);

  expect(refreshes).toBe(1);
  running.push(...onReturn);
});

it('refreshes once after a return, however slowly the websocket follows', async () => {
  const { dispatch } = await start(7);
  running.push(...(await dispatch(DataFetchService.fetchData())));
  FakeSocket.latest.answer();
  await pass(minute);
  const before = refreshes;
  await leaveFor(2 * minute);
  await pass(3000);
  FakeSocket.latest.answer();
  await pass(minute);

  expect(refreshes - before).toBe(1);
});

it('is over for good when the backend closes it normally', async () => {
  await start(7);
  FakeSocket.latest.answer();
  FakeSocket.latest.drop(1000);
  loseNetwork();
  await pass(5 * minute);

  expect(FakeSocket.all).toHaveLength(1);
});

describe('a stop', () => {
  it('closes a socket that has not been answered yet', async () => {
    await start(7);
    const { latest } = FakeSocket;
    stop();
    latest.answer();
    latest.drop();
    await pass(5 * minute);

    expect(latest).toMatchObject({ closedWith: 1000, sent: [] });
    expect(FakeSocket.all).toHaveLength(1);
  });

  it('drops the events that wait for the foreground', async () => {
    await start(7);
    FakeSocket.latest.answer();
    appStateListeners.notify('background');
    send('for the one who left', nowInSeconds() + 60);
    stop();
    await start(8);
    await pass(minute);

    expect(handled).toEqual([]);
  });

  it('ends a pausing loop without touching that of the next user', async () => {
    await start(7);
    FakeSocket.latest.drop();
    await pass(30_000);
    stop();

    await start(8);
    FakeSocket.latest.drop();
    await pass(0);
    const attempts = FakeSocket.all.length;

    // The first user's pause would end here.
    await pass(64_999);
    expect(FakeSocket.all).toHaveLength(attempts);
    await pass(1);
    expect(FakeSocket.all).toHaveLength(attempts + 1);
    expect(FakeSocket.latest.url).toMatch(/8$/);
  });
});
