import { appStateListeners, standIns } from '../platform/standIns';
import { BackendService } from '../services';
import { AppDataAction, AppStateAction } from '../store/actions';
import { select } from '../store/selectors';
import { makeUser } from '../store/testing/factories';
import { makeStore } from '../store/testing/store';
import { DataFetchService } from './DataFetchService';

let mockReport: (reading: { isConnected: boolean }) => void;
jest.mock('../platform/connectivity', () => ({
  connectivity: {
    subscribe: (listener: typeof mockReport) => {
      mockReport = listener;
      return { remove: () => {} };
    },
  },
}));

const refresh = jest.spyOn(AppDataAction, 'fetchAppData');

const startService = async (intervalSeconds?: number) => {
  const store = makeStore();
  store.dispatch(AppStateAction.setPermVars({ foregroundingRefreshIntervalSeconds: intervalSeconds }));
  const subscriptions = await store.dispatch(DataFetchService.fetchData());

  const comeBackAfter = async (seconds: number) => {
    appStateListeners.notify('background');
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    appStateListeners.notify('active');
    await jest.advanceTimersByTimeAsync(500);
  };

  return {
    ...store,
    comeBackAfter,
    stop: () => subscriptions.forEach(each => (each as { remove(): void }).remove()),
  };
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-02T09:00:00Z') });
  jest.spyOn(console, 'warn').mockImplementation();
  refresh.mockReset().mockReturnValue(async () => undefined);
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(makeUser({ _nsVersion: 0 }));
});
afterEach(() => jest.useRealTimers());

it.each([
  ['every time', undefined, 3],
  ['every time', 0, 3],
  ['once the interval has passed', 60, 2],
])('refreshes on a return: %s for the interval %s', async (_, interval, expected) => {
  const { comeBackAfter, stop } = await startService(interval);
  await comeBackAfter(1);
  await comeBackAfter(58);
  await comeBackAfter(2);

  expect(refresh).toHaveBeenCalledTimes(expected);
  stop();
});

it('leaves the way free for an opened notification', async () => {
  const { comeBackAfter, dispatch, stop } = await startService();
  dispatch(AppStateAction.setIsAppOpenedViaNotification(true));
  await comeBackAfter(1);

  expect(refresh).not.toHaveBeenCalled();
  stop();
});

it('tries again on the next return after a failure, whatever the interval', async () => {
  const { comeBackAfter, getState, stop } = await startService(3600);
  refresh.mockReturnValueOnce(() => Promise.reject(new Error('offline')));
  await comeBackAfter(1);
  expect(standIns.crashReports.at(-1)?.exception).toMatchObject({ values: [{ value: 'offline' }] });
  expect(select.appState.lastTimeForegroundingRefreshHappened(getState())).toBeUndefined();

  await comeBackAfter(1);
  expect(refresh).toHaveBeenCalledTimes(2);
  expect(select.appState.lastTimeForegroundingRefreshHappened(getState())).toBe('2026-03-02T09:00:02.500Z');
  stop();
});

describe('after something was missed', () => {
  const refreshesAfter = async (seconds: number) => {
    await jest.advanceTimersByTimeAsync(seconds * 1000);
    return refresh.mock.calls.length;
  };

  it('refreshes every ten seconds until that succeeds', async () => {
    const { stop } = await startService();
    const fail = () => Promise.reject(new Error('refused'));
    refresh.mockReturnValueOnce(fail).mockReturnValueOnce(fail);
    DataFetchService.noteMissed();

    expect([await refreshesAfter(10), await refreshesAfter(10), await refreshesAfter(60)]).toEqual([1, 2, 3]);
    stop();
  });

  it('waits while offline or in the background, and not a moment after turning online', async () => {
    const { stop } = await startService();
    mockReport({ isConnected: false });
    DataFetchService.noteMissed();
    expect(await refreshesAfter(15)).toBe(0);
    mockReport({ isConnected: true });
    expect(await refreshesAfter(0)).toBe(1);

    appStateListeners.notify('background');
    DataFetchService.noteMissed();
    expect(await refreshesAfter(60)).toBe(1);
    stop();
  });
});
