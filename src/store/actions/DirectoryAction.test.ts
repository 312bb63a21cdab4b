import { EDirectoryType } from '../../constants';
import { BackendService } from '../../services';
import type { DirectoryNotPartOf } from '../../types';
import { userSlice } from '../slices';
import { makeDirectory, makeUser } from '../testing/factories';
import { makeStore } from '../testing/store';
import { DirectoryAction } from './DirectoryAction';

const { directoryType, ...roses } = makeDirectory({ id: 3, name: 'Roses', directoryInviteLink: 'link' });
const joined = { ...roses, directoryType };
const notJoined: DirectoryNotPartOf = { ...roses, type: directoryType };

const makeHousehold = (isMember: boolean) => {
  const store = makeStore();
  store.dispatch(
    userSlice.actions.updateLocalUser({
      id: 1,
      _nsVersion: 5,
      ...(isMember ? { directories: [joined] } : { directoriesNotPartOf: [notJoined] }),
    }),
  );
  return store;
};

const answer: DirectoryNotPartOf = {
  id: 3,
  name: 'Lilies',
  type: EDirectoryType.ELEMENTARY,
  isMacroDir: false,
  opportunitySize: 20,
};

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(BackendService, 'updateDirectory').mockResolvedValue(answer);
});
afterEach(() => jest.restoreAllMocks());

describe('a renamed community', () => {
  const rename = (shouldBeMember: boolean) =>
    DirectoryAction.updateAndMaybeJoinOrLeave(3, { name: 'Lilies' }, shouldBeMember);

  it('keeps its other fields when it was joined', async () => {
    await expect(makeHousehold(true).dispatch(rename(true))).resolves.toMatchObject({
      name: 'Lilies',
      directoryOpportunitySize: 20,
      directoryInviteLink: 'link',
    });
  });

  it('is stored as answered when it was not', async () => {
    const store = makeHousehold(false);

    await expect(store.dispatch(rename(false))).resolves.toMatchObject({ name: 'Lilies', notPartOf: true });
    expect(store.getState().user.directoriesNotPartOf).toEqual([answer]);
  });

  it('is joined or left when its membership changes, and then comes with the reloading', async () => {
    const join = jest.spyOn(BackendService, 'joinDirectory').mockResolvedValue(null);
    const leave = jest.spyOn(BackendService, 'leaveDirectory').mockResolvedValue();
    const reload = jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(
      makeUser({
        id: 1,
        _nsVersion: 6,
        directories: [{ ...joined, name: 'Lilies' }],
        directoriesNotPartOf: [],
      }),
    );
    const reloadAll = jest.spyOn(BackendService, 'getAllData').mockRejectedValue(new Error('lost'));

    await expect(makeHousehold(false).dispatch(rename(true))).resolves.toMatchObject({ name: 'Lilies' });
    await makeHousehold(true).dispatch(rename(false));

    expect([join, leave, reload, reloadAll].map(({ mock }) => mock.calls.length)).toEqual([1, 1, 1, 1]);
  });
});

it('counts as created when only the reloading fails, so that nobody creates it twice', async () => {
  jest.spyOn(BackendService, 'createNewDirectory').mockResolvedValue(answer);
  jest.spyOn(BackendService, 'getMyUserInfo').mockRejectedValue(new Error('lost'));
  const body = {
    name: 'Lilies',
    isMacroDir: false,
    opportunitySize: -1,
    parentDir: 1,
    type: EDirectoryType.ELEMENTARY,
  };

  await expect(makeHousehold(true).dispatch(DirectoryAction.createAndMaybeJoin(body, true))).resolves.toBe(
    answer,
  );
});

it('stops before the snapshot call when the upload fails', async () => {
  const failure = new Error('lost');
  jest.spyOn(BackendService, 'uploadFile').mockRejectedValue(failure);
  const set = jest.spyOn(BackendService, 'setDirectoryTabSnapshot');

  await expect(
    makeHousehold(true).dispatch(DirectoryAction.uploadDirectorySnapshot(3, 'file:///tab.png')),
  ).rejects.toBe(failure);
  expect(set).not.toHaveBeenCalled();
});
