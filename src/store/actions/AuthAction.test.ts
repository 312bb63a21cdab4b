import { ESignInFlow } from '../../constants';
import { BackendService, KeychainService } from '../../services';
import { connectSignOut, signOutFinished } from '../signOut';
import { appStateSlice, groupChatSlice, userSlice } from '../slices';
import { makeGroupChat, makeUser } from '../testing/factories';
import { makeHttpError } from '../testing/makeHttpError';
import { makeStore } from '../testing/store';
import { AppStateAction } from './AppStateAction';
import { AuthAction, AuthActionError } from './AuthAction';

const request = { phone: '+12003000001', verificationCode: '123456', timezone: 'UTC' };
const user = makeUser({ id: 2, familyName: 'Okafor', _nsVersion: 3 });

const answerSignIn = () =>
  jest.spyOn(BackendService, 'registerOrSignIn').mockResolvedValue({ accessToken: 'new', user });

beforeEach(() => {
  jest.spyOn(KeychainService, 'setAccessToken').mockResolvedValue();
  jest.spyOn(BackendService, 'setAccessToken').mockImplementation();
});
afterEach(() => jest.restoreAllMocks());

it('takes over from whoever was stored before, and keeps only the invite link', async () => {
  const store = makeStore();
  store.dispatch(
    userSlice.actions.updateLocalUser({ id: 1, familyName: 'Rivera', pets: 'a cat', _nsVersion: 9 }),
  );
  store.dispatch(groupChatSlice.actions.addGroupChats([makeGroupChat()]));
  store.dispatch(appStateSlice.actions.addValue({ isUserDataLoaded: true }));
  store.dispatch(AppStateAction.setTempVars({ branchParams: { directory_code: 'abc' } }));
  answerSignIn();
  let isAlwaysBusy = true;
  store.subscribe(() => {
    const { user: stored, tempAppState } = store.getState();
    if (stored.id === 2) isAlwaysBusy &&= !!(tempAppState.hasAccessToken || tempAppState.isSubmitting);
  });

  await store.dispatch(AuthAction.registerOrSignIn(request));

  expect(store.getState()).toMatchObject({
    user: { id: 2, familyName: 'Okafor', pets: null },
    groupChats: [],
    tempAppState: { branchParams: { directory_code: 'abc' }, hasAccessToken: true, isSubmitting: false },
  });
  expect(store.getState().appState.isUserDataLoaded).toBeUndefined();
  // The start must not route before the token is there.
  expect(isAlwaysBusy).toBe(true);
  expect(KeychainService.setAccessToken).toHaveBeenCalledWith('new');
});

it('waits for a sign-out that is still at work', async () => {
  let finish = () => {};
  connectSignOut(() => new Promise(resolve => (finish = resolve)));
  const store = makeStore();
  const signIn = answerSignIn();

  store.dispatch(AuthAction.signOut());
  const signedIn = store.dispatch(AuthAction.registerOrSignIn(request, undefined, ESignInFlow.NEW_USER));
  await Promise.resolve();
  expect(store.getState().tempAppState.isSubmitting).toBe(true);
  expect(signIn).not.toHaveBeenCalled();

  finish();
  await signedIn;
  expect(signIn).toHaveBeenCalledWith({ ...request, isNewUser: true });
  await signOutFinished();
});

describe('checking a number', () => {
  it.each([
    ['(200) 300-0001', '+12003000001', true],
    ['call me', null, false],
  ])('asks about %s as %s', async (typed, phone, isHandedOn) => {
    const verify = jest.spyOn(BackendService, 'verifyPhone').mockResolvedValue({ isExistingUser: true });
    const onSuccess = jest.fn();

    await makeStore().dispatch(AuthAction.verifyPhone(typed, 'US', onSuccess));

    expect(verify).toHaveBeenCalledWith({ phone });
    expect(onSuccess.mock.calls).toEqual(isHandedOn ? [[phone, true]] : []);
  });

  it.each([
    ['verifyPhone', 403, AuthActionError.PHONE_NOT_APPROVED],
    ['verifyPhone', 400, AuthActionError.MALFORMED_PHONE_NUMBER],
    ['verifyPhone', 500, undefined],
    ['registerOrSignIn', 401, AuthActionError.INVALID_CODE],
    ['registerOrSignIn', 500, undefined],
  ] as const)('%s answered with %i tells the person what to do', async (operation, status, data) => {
    const store = makeStore();
    const failure = makeHttpError(status);
    jest.spyOn(BackendService, operation).mockRejectedValue(failure);
    const attempt =
      operation === 'verifyPhone'
        ? AuthAction.verifyPhone('2003000001')
        : AuthAction.registerOrSignIn(request);

    await expect(store.dispatch(attempt)).rejects.toBe(failure);
    expect((failure as { data?: unknown }).data).toBe(data);
    expect(store.getState().tempAppState.isSubmitting).toBe(false);
  });
});

it('tells that nobody is signed in when there is no token, and touches neither client nor keychain', async () => {
  const store = makeStore();
  await store.dispatch(AuthAction.setAccessToken(null));

  expect(store.getState().tempAppState.hasAccessToken).toBe(false);
  expect(BackendService.setAccessToken).not.toHaveBeenCalled();
  expect(KeychainService.setAccessToken).not.toHaveBeenCalled();
});
