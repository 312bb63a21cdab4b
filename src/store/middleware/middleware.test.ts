import { imageCache } from '../../platform/imageCache';
import { AuthAction } from '../actions';
import { batch } from '../batch';
import { connectSignOut, signOutFinished } from '../signOut';
import { friendSlice, minimalUserSlice, userSlice } from '../slices';
import { makeFriendship, makeMinimalUser } from '../testing/factories';
import { makeStore } from '../testing/store';
import type { AppThunk } from '../types';

const { updateLocalUser } = userSlice.actions;

describe('function actions', () => {
  it('run until one gives something else, which reaches the reducers', () => {
    const { dispatch, getState } = makeStore();
    const rename: AppThunk<AppThunk<ReturnType<typeof updateLocalUser>>> = () => () =>
      updateLocalUser({ familyName: 'Rivera' });

    dispatch(rename);

    expect(getState().user.familyName).toBe('Rivera');
  });

  it('hand their promise to the dispatcher, and nothing when they return nothing', async () => {
    const { dispatch } = makeStore();

    await expect(dispatch(async () => 5)).resolves.toBe(5);
    expect(dispatch(() => undefined)).toBeUndefined();
  });
});

describe('an action that carries a promise', () => {
  it('is reduced with the value', async () => {
    const { dispatch, getState } = makeStore();
    const payload = Promise.resolve({ familyName: 'Okafor' });

    await expect(dispatch({ ...updateLocalUser({}), payload })).resolves.toEqual({ familyName: 'Okafor' });
    expect(getState().user.familyName).toBe('Okafor');
  });

  it('rejects for the dispatcher when the promise does', async () => {
    const failure = new Error('lost');

    await expect(makeStore().dispatch({ type: 'any', payload: Promise.reject(failure) })).rejects.toBe(
      failure,
    );
  });
});

describe('signing out', () => {
  it('runs one tear-down at a time, and a new sign-in can wait for it', async () => {
    let finish = () => {};
    const tearDown = jest.fn(() => new Promise<void>(resolve => (finish = resolve)));
    connectSignOut(tearDown);
    const { dispatch } = makeStore();

    dispatch(AuthAction.signOut(true));
    dispatch(AuthAction.signOut());
    expect(tearDown.mock.calls).toEqual([[true]]);

    let isFinished = false;
    const waiting = signOutFinished().then(() => (isFinished = true));
    await Promise.resolve();
    expect(isFinished).toBe(false);
    finish();
    await waiting;

    dispatch(AuthAction.signOut());
    expect(tearDown).toHaveBeenLastCalledWith(false);
    finish();
    await signOutFinished();
  });
});

it('loads the pictures of families ahead, and only those of the media store', () => {
  jest.useFakeTimers();
  const prefetch = jest.spyOn(imageCache, 'prefetch').mockResolvedValue(true);
  const { dispatch } = makeStore();
  const picture = 'https://files.example/tandrel-media/a.jpg';

  dispatch(
    friendSlice.actions.updateFriend([
      makeFriendship({ profilePhotoUrl: picture, askUsAbout: 'https://elsewhere.example/b.jpg' }),
    ]),
  );
  dispatch(minimalUserSlice.actions.setMinimalUsers([makeMinimalUser({ profilePhotoUrl: picture })]));
  dispatch(updateLocalUser({ familyName: 'Rivera' }));
  jest.runAllTimers();

  expect(prefetch.mock.calls).toEqual([[[picture]], [[]]]);
  jest.useRealTimers();
});

it('tells subscribers of a batch once, after its last action', () => {
  const { dispatch, getState, subscribe } = makeStore();
  const seen: string[] = [];
  subscribe(() => seen.push(getState().user.familyName));

  batch(() => {
    dispatch(updateLocalUser({ familyName: 'First' }));
    batch(() => dispatch(updateLocalUser({ familyName: 'Second' })));
    dispatch(updateLocalUser({ familyName: 'Third' }));
  });
  dispatch(updateLocalUser({ familyName: 'Fourth' }));

  expect(seen).toEqual(['Third', 'Fourth']);
});
