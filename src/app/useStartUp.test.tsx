import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { NotificationService } from '../live/NotificationService';
import { attribution, type OpenReport } from '../platform/attribution';
import { connectivity } from '../platform/connectivity';
import { push } from '../platform/push';
import { appStateListeners } from '../platform/standIns';
import { BackendService, KeychainService } from '../services';
import { store } from '../store';
import { AppSetupAction, AppStateAction, LocationAction, TranslationAction } from '../store/actions';
import { userSlice } from '../store/slices';
import { makeUser } from '../store/testing/factories';
import { tearDown } from './tearDown';
import { useStartUp } from './useStartUp';

const mockNavigateToNextStack = jest.fn(async () => undefined);

jest.mock('../platform/keyValueStore', () => ({
  keyValueStore: { get: async () => undefined, setMany: async () => undefined },
}));
jest.mock('../platform/secureStore', () => ({ secureStore: { reset: async () => undefined } }));
jest.mock('../routing', () => ({
  getCurrentRoute: async () => undefined,
  resetRoot: async () => undefined,
  useStackNavigator: () => ({ navigateToNextStack: mockNavigateToNextStack }),
}));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(connectivity, 'subscribe').mockReturnValue({ remove: () => {} });
  jest.spyOn(KeychainService, 'getAccessToken').mockResolvedValue(null);
  jest.spyOn(KeychainService, 'setAccessToken').mockResolvedValue();
  jest.spyOn(AppSetupAction, 'setup').mockReturnValue(async () => undefined);
  jest.spyOn(LocationAction, 'fetchCountryCode').mockReturnValue(async () => undefined);
  jest.spyOn(BackendService, 'getTranslations').mockResolvedValue(null);
  store.dispatch(userSlice.actions.updateLocalUser(makeUser({ id: 1 })));
});

const start = async () => {
  renderHook(() => useStartUp(true), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => {});
};

const leaveAndReturn = async () => {
  await act(async () => appStateListeners.notify('background'));
  await act(async () => appStateListeners.notify('active'));
};

it.each([
  ['a signed-in family at once, and leaves it there when the link service answers', 'token', [1, 1]],
  ['whoever is signed out only once it is known which link led here', null, [0, 1]],
])('leads %s', async (_, token, times) => {
  mockNavigateToNextStack.mockClear();
  let answer = (_report: OpenReport) => {};
  jest.spyOn(attribution, 'subscribe').mockImplementation(listener => {
    answer = listener;
    return { remove: () => {} };
  });
  jest.spyOn(KeychainService, 'getAccessToken').mockResolvedValue(token);
  await store.dispatch(TranslationAction.fetchTranslations());
  store.dispatch(AppStateAction.setPermVars({ hasClearedImageCacheBefore: true }));
  store.dispatch(AppStateAction.setTempVars({ hasAccessToken: undefined, isBranchIOInitialized: false }));

  await start();
  expect(mockNavigateToNextStack).toHaveBeenCalledTimes(times[0]!);

  await act(async () => answer({ params: {}, error: null }));
  expect(mockNavigateToNextStack).toHaveBeenCalledTimes(times[1]!);
});

it('gives up the push token of a family that signed out offline, before the next one gets its own', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(BackendService, 'deleteToken').mockRejectedValue(new Error('offline'));
  const register = jest.spyOn(BackendService, 'setMetadata').mockResolvedValue();
  const giveUp = jest.spyOn(push, 'stop').mockRejectedValue(new Error('offline'));

  const signedOut = store.dispatch(tearDown(true));
  await jest.advanceTimersByTimeAsync(5000);
  await signedOut;
  expect(giveUp).toHaveBeenCalledTimes(1);

  await start();
  expect(giveUp).toHaveBeenCalledTimes(2);

  let end = () => {};
  giveUp.mockReturnValue(new Promise(resolve => (end = resolve)));
  await leaveAndReturn();
  let registered: Promise<void> | undefined;
  await act(async () => {
    store.dispatch(userSlice.actions.updateLocalUser(makeUser({ id: 2 })));
    registered = store.dispatch(NotificationService.registerFCMToken());
  });
  expect(register).not.toHaveBeenCalledWith({ fcmToken: 'browser' });

  await act(async () => end());
  await registered;
  expect(register).toHaveBeenCalledWith({ fcmToken: 'browser' });

  await leaveAndReturn();
  expect(giveUp).toHaveBeenCalledTimes(3);
});
