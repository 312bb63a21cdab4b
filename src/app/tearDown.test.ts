import { UserServices } from '../live';
import { downloads } from '../platform/downloads';
import { mediaPicker } from '../platform/mediaPicker';
import { push } from '../platform/push';
import { standIns } from '../platform/standIns';
import { resetRoot } from '../routing';
import { AnalyticsService, BackendService, KeychainService } from '../services';
import { makeUser } from '../store/testing/factories';
import { makeStore } from '../store/testing/store';
import { tearDown } from './tearDown';

jest.mock('../routing', () => ({ resetRoot: jest.fn() }));

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'warn').mockReturnValue();
  BackendService.setAccessToken('secret');
});

afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const signOut = async (shouldDeleteToken: boolean) => {
  const store = makeStore({ user: makeUser({ id: 7 }) });
  const userId = () => store.getState().user.id;
  const userAtWelcome = new Promise(resolve => {
    jest.mocked(resetRoot).mockImplementation(async () => resolve(userId()));
  });

  const done = store.dispatch(tearDown(shouldDeleteToken));
  await jest.advanceTimersByTimeAsync(60_000);
  await done;

  return { userAtWelcome: await userAtWelcome, userAfterwards: userId() };
};

it('leaves nobody behind although steps fail or hang', async () => {
  const failure = new Error('broken');
  const hanging = () => new Promise<void>(() => {});
  jest.spyOn(BackendService, 'deleteToken').mockRejectedValue(failure);
  jest.spyOn(KeychainService, 'removeAccessToken').mockRejectedValue(failure);
  jest.spyOn(UserServices, 'stop').mockReturnValue(hanging);
  jest.spyOn(AnalyticsService, 'reset').mockRejectedValue(failure);
  standIns.crashReports = [];

  expect(await signOut(true)).toEqual({ userAtWelcome: 7, userAfterwards: 0 });
  expect(BackendService.getAccessToken()).toBeUndefined();
  expect(
    standIns.crashReports.filter(({ exception }) => exception?.values?.[0]?.value === 'broken'),
  ).toHaveLength(3);
});

it('asks the backend nothing when the token is gone there already', async () => {
  const deleteToken = jest.spyOn(BackendService, 'deleteToken');
  const removeToken = jest.spyOn(KeychainService, 'removeAccessToken').mockResolvedValue();

  expect(await signOut(false)).toEqual({ userAtWelcome: 7, userAfterwards: 0 });
  expect(deleteToken).not.toHaveBeenCalled();
  expect(removeToken).toHaveBeenCalled();
});

it('leaves neither files nor notifications of the family on the phone', async () => {
  jest.spyOn(BackendService, 'deleteToken').mockRejectedValue(new Error('offline'));
  const traces = [jest.spyOn(push, 'stop'), jest.spyOn(downloads, 'clear'), jest.spyOn(mediaPicker, 'clear')];
  await signOut(true);

  for (const removal of traces) expect(removal).toHaveBeenCalledTimes(1);
});
