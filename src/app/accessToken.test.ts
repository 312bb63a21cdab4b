import { BackendService, KeychainService } from '../services';
import { AppStateAction } from '../store/actions';
import { makeStore } from '../store/testing/store';
import { readAccessToken, readAccessTokenAgain } from './accessToken';

afterEach(() => {
  jest.restoreAllMocks();
  BackendService.removeAccessToken();
});

it('asks a secure store that failed again, until it answers or somebody signs in', async () => {
  jest.spyOn(console, 'warn').mockImplementation();
  const { dispatch, getState } = makeStore();
  const read = jest.spyOn(KeychainService, 'getAccessToken').mockRejectedValue(new Error('locked'));
  const remove = jest.spyOn(KeychainService, 'removeAccessToken');

  await dispatch(readAccessToken());
  expect(getState().tempAppState.hasAccessToken).toBe(false);
  await expect(dispatch(readAccessTokenAgain())).rejects.toThrow('locked');
  expect(remove).not.toHaveBeenCalled();

  read.mockResolvedValue('kept').mockClear();
  dispatch(AppStateAction.setTempVars({ isSubmitting: true }));
  await dispatch(readAccessTokenAgain());
  expect(read).not.toHaveBeenCalled();

  dispatch(AppStateAction.setTempVars({ isSubmitting: false }));
  await dispatch(readAccessTokenAgain());
  expect(getState().tempAppState.hasAccessToken).toBe(true);
  await dispatch(readAccessTokenAgain());
  expect(read).toHaveBeenCalledTimes(1);
});
