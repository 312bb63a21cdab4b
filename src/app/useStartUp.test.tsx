import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { attribution, type OpenReport } from '../platform/attribution';
import { connectivity } from '../platform/connectivity';
import { BackendService, KeychainService } from '../services';
import { store } from '../store';
import { AppSetupAction, AppStateAction, LocationAction, TranslationAction } from '../store/actions';
import { userSlice } from '../store/slices';
import { makeUser } from '../store/testing/factories';
import { useStartUp } from './useStartUp';

const mockNavigateToNextStack = jest.fn(async () => undefined);

jest.mock('../platform/keyValueStore', () => ({
  keyValueStore: { get: async () => undefined, setMany: async () => undefined },
}));
jest.mock('../platform/secureStore', () => ({ secureStore: { reset: async () => undefined } }));
jest.mock('../routing', () => ({
  getCurrentRoute: async () => undefined,
  useStackNavigator: () => ({ navigateToNextStack: mockNavigateToNextStack }),
}));

it.each([
  ['a signed-in family at once, and leaves it there when the link service answers', 'token', [1, 1]],
  ['whoever is signed out only once it is known which link led here', null, [0, 1]],
])('leads %s', async (_, token, times) => {
  jest.useFakeTimers();
  mockNavigateToNextStack.mockClear();
  let answer = (_report: OpenReport) => {};
  jest.spyOn(attribution, 'subscribe').mockImplementation(listener => {
    answer = listener;
    return { remove: () => {} };
  });
  jest.spyOn(connectivity, 'subscribe').mockReturnValue({ remove: () => {} });
  jest.spyOn(KeychainService, 'getAccessToken').mockResolvedValue(token);
  jest.spyOn(KeychainService, 'setAccessToken').mockResolvedValue();
  jest.spyOn(AppSetupAction, 'setup').mockReturnValue(async () => undefined);
  jest.spyOn(LocationAction, 'fetchCountryCode').mockReturnValue(async () => undefined);
  store.dispatch(userSlice.actions.updateLocalUser(makeUser({ id: 1 })));
  jest.spyOn(BackendService, 'getTranslations').mockResolvedValue(null);
  await store.dispatch(TranslationAction.fetchTranslations());
  store.dispatch(AppStateAction.setPermVars({ hasClearedImageCacheBefore: true }));
  store.dispatch(AppStateAction.setTempVars({ hasAccessToken: undefined, isBranchIOInitialized: false }));

  renderHook(() => useStartUp(true), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  await act(async () => {});
  expect(mockNavigateToNextStack).toHaveBeenCalledTimes(times[0]!);

  await act(async () => answer({ params: {}, error: null }));
  expect(mockNavigateToNextStack).toHaveBeenCalledTimes(times[1]!);
});
