import { act, render } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { EPostType } from '../constants';
import { UserServices } from '../live';
import { BackendService } from '../services';
import { store } from '../store';
import { AppStateAction } from '../store/actions';
import { pendingMessageSlice } from '../store/slices';
import { makeUser } from '../store/testing/factories';
import { ErrorBoundaryFallback } from './ErrorBoundaryFallback';

jest.mock('../features/onboarding/LoadingScreen/LoadingScreen', () => ({ LoadingScreen: () => null }));
jest.mock('../platform/keyValueStore', () => ({
  keyValueStore: { get: async () => undefined, setMany: async () => undefined },
}));
jest.mock('../platform/secureStore', () => ({ secureStore: { reset: async () => undefined } }));
jest.mock('../live', () => ({ UserServices: { stop: jest.fn(() => async () => undefined) } }));

it('drops the data but no unsent text, begins again, and leaves the new services alone when the user comes later', async () => {
  let answer = (_user: ReturnType<typeof makeUser>) => {};
  jest.spyOn(BackendService, 'getMyUserInfo').mockReturnValue(new Promise(resolve => (answer = resolve)));
  store.dispatch(AppStateAction.setTempVars({ hasAccessToken: true }));
  const message = { id: 5, groupChatId: 7, type: EPostType.MESSAGE, createdTs: '', text: 'One' };
  const unsent = { ...message, place: 'alert' as const };
  store.dispatch(pendingMessageSlice.actions.addGroupChatMessage({ data: unsent }));
  const resetError = jest.fn();

  const { unmount } = render(
    <Provider store={store}>
      <ErrorBoundaryFallback error={new Error('broken')} resetError={resetError} />
    </Provider>,
  );
  await act(async () => {});
  expect(resetError).toHaveBeenCalledTimes(1);
  expect(store.getState().tempAppState.hasAccessToken).toBeUndefined();
  expect(store.getState().pendingMessages.groupChatPendingMessage).toEqual([unsent]);
  unmount();
  await act(async () => answer(makeUser({ id: 1 })));

  expect(store.getState().user.id).toBe(1);
  expect(UserServices.stop).toHaveBeenCalledTimes(1);
});
