import { FamilyMemberType } from '../../constants';
import { standIns } from '../../platform/standIns';
import { BackendService } from '../../services';
import type { SelfUserResponse } from '../../types';
import { Toast } from '../../utils';
import { friendSlice, resetUserData, userFlagSlice, userSlice } from '../slices';
import { makeFamilyMember, makeFriendship, makeUser } from '../testing/factories';
import { makeHttpError } from '../testing/makeHttpError';
import { makeStore } from '../testing/store';
import type { AppThunk } from '../types';
import { AppStateAction } from './AppStateAction';
import { FamilyMemberAction, FamilyMemberActionError } from './FamilyMemberAction';
import { FriendAction, FriendActionError } from './FriendAction';
import { UserAction, UserActionError } from './UserAction';
import { UserFlagsAction } from './UserFlagsAction';

const ada = makeFamilyMember({ id: 11, name: 'Ada', _nsVersion: 5 });
const makeHousehold = () => {
  const store = makeStore();
  store.dispatch(userSlice.actions.updateLocalUser({ id: 1, familyMembers: [ada], _nsVersion: 5 }));
  return store;
};
const namesIn = ({ getState }: ReturnType<typeof makeStore>) =>
  getState()
    .user.familyMembers.map(({ name }) => name)
    .sort();

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(makeUser());
});
afterEach(() => jest.restoreAllMocks());

it('comes whole after a crash, also in an answer that was asked for before', async () => {
  const store = makeHousehold();
  const user = makeUser({ id: 1, familyMembers: [ada], _nsVersion: 6 });
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(user);
  const late = store.dispatch(UserAction.fetchMyUserInfo());

  store.dispatch(resetUserData());
  await late;

  expect(namesIn(store)).toEqual(['Ada']);
});

describe('when a change was made and only the reloading fails', () => {
  const kim = makeFamilyMember({ id: 12, name: 'Kim', _nsVersion: 7 });

  beforeEach(() => {
    jest.spyOn(BackendService, 'getMyUserInfo').mockRejectedValue(new Error('lost'));
    jest.spyOn(BackendService, 'getFriend').mockRejectedValue(new Error('lost'));
    jest.spyOn(Toast, 'show');
    standIns.crashReports.length = 0;
  });

  it.each([
    [
      'a new member is there',
      () => {
        jest.spyOn(BackendService, 'addFamilyMember').mockResolvedValue(kim);
        return FamilyMemberAction.addFamilyMember({ type: FamilyMemberType.CHILD, name: 'Kim' });
      },
      ['Ada', 'Kim'],
    ],
    [
      'several new members are there',
      () => {
        jest.spyOn(BackendService, 'addFamilyMembers').mockResolvedValue({ data: [kim], _nsVersion: 7 });
        return FamilyMemberAction.addFamilyMembers([{ type: FamilyMemberType.CHILD, name: 'Kim' }]);
      },
      ['Ada', 'Kim'],
    ],
    [
      'a changed member is as it was saved',
      () => {
        const adele = { ...ada, name: 'Adele', _nsVersion: 7 };
        jest.spyOn(BackendService, 'updateFamilyMember').mockResolvedValue(adele);
        return FamilyMemberAction.updateMemberInfo(11, { name: 'Adele' });
      },
      ['Adele'],
    ],
    [
      'a deleted member is gone',
      () => {
        jest.spyOn(BackendService, 'deleteFamilyMember').mockResolvedValue();
        return FamilyMemberAction.deleteFamilyMember(11);
      },
      [],
    ],
  ])('%s, also after a late answer from before', async (_, change, names) => {
    const store = makeHousehold();
    let answerLate = (_household: SelfUserResponse) => {};
    jest
      .spyOn(BackendService, 'getMyUserInfo')
      .mockReturnValueOnce(new Promise(resolve => (answerLate = resolve)));
    const late = store.dispatch(UserAction.fetchMyUserInfo());

    await store.dispatch(change() as AppThunk<Promise<unknown>>);
    expect(namesIn(store)).toEqual(names);
    answerLate(makeUser({ id: 1, familyMembers: [ada], _nsVersion: 6 }));
    await late;

    expect(namesIn(store)).toEqual(names);
    expect(standIns.crashReports.length).toBe(1);
    expect(Toast.show).not.toHaveBeenCalled();
  });

  it('the flags of the finished step are stored, and a friend counts as added', async () => {
    const store = makeHousehold();
    const flags = { hasFinishedFamilyMembers: true, _nsVersion: 2 };
    jest.spyOn(BackendService, 'updateUserFlag').mockResolvedValue(flags);
    jest.spyOn(BackendService, 'addExistingUserToDirectory').mockResolvedValue();

    await store.dispatch(UserFlagsAction.setHasFinishedFamilyMembersToTrue());
    await store.dispatch(FriendAction.addExistingUserToDirectory(2, 3));

    expect(store.getState().userFlags).toEqual(flags);
  });
});

it.each([
  ['a member', 'updateFamilyMember', () => FamilyMemberAction.updateMemberInfo(11, { name: 'Adele' })],
  ['the family', 'updateUser', () => UserAction.updateUser({ pets: 'Rex' })],
  ['the switches', 'updateUserFlag', () => UserFlagsAction.dismissProfileCompletionWizard()],
] as const)(
  'shows what was saved of %s without an answer, and asks for nothing after a refusal',
  async (_, request, change) => {
    const household = makeUser({ id: 1, familyMembers: [{ ...ada, name: 'Adele' }], _nsVersion: 6 });
    const ask = jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(household);
    const store = makeHousehold();
    const press = () => store.dispatch(change() as AppThunk<Promise<unknown>>).catch(() => undefined);

    jest
      .spyOn(BackendService, request)
      .mockRejectedValueOnce(makeHttpError(400))
      .mockRejectedValueOnce(new Error('lost'));
    await press();
    expect(ask).not.toHaveBeenCalled();
    await press();
    await ask.mock.results[0]?.value;

    expect(namesIn(store)).toEqual(['Adele']);
  },
);

it('leaves it to the caller to report a lost connection', async () => {
  standIns.crashReports.length = 0;
  jest.spyOn(BackendService, 'updateUser').mockRejectedValue(new Error('lost'));
  jest.spyOn(BackendService, 'getMyUserInfo').mockRejectedValue(new Error('lost'));

  await expect(makeHousehold().dispatch(UserAction.updateUser({ pets: 'Rex' }))).rejects.toThrow('lost');
  await new Promise(setImmediate);

  expect(standIns.crashReports).toEqual([]);
});

it.each([
  [400, FamilyMemberActionError.INVALID_DATA],
  [404, FamilyMemberActionError.NOT_FOUND],
  [500, undefined],
])('a changed member answered with %i rejects with its record', async (status, data) => {
  const failure = makeHttpError(status);
  jest.spyOn(BackendService, 'updateFamilyMember').mockRejectedValue(failure);

  await expect(makeHousehold().dispatch(FamilyMemberAction.updateMemberInfo(11, { name: '' }))).rejects.toBe(
    failure,
  );
  expect((failure as { data?: unknown }).data).toBe(data);
});

it.each([
  [400, UserActionError.INVALID_DATA],
  [undefined, UserActionError.GENERIC_ERROR],
])('a changed household answered with %s rejects with its record', async (status, data) => {
  const store = makeHousehold();
  const failure = status ? makeHttpError(status) : new Error('Network Error');
  jest.spyOn(BackendService, 'updateUser').mockRejectedValue(failure);

  await expect(store.dispatch(UserAction.updateUser({ pets: 'a dog' }))).rejects.toMatchObject({ data });
  expect(store.getState().tempAppState.isSubmitting).toBe(false);
});

it('takes the flags out of the household record, each under its own version', () => {
  const store = makeHousehold();
  store.dispatch(
    UserAction.updateLocalUser({
      familyName: 'Old',
      _nsVersion: 4,
      flags: { hasOnboarded: true, _nsVersion: 1 },
    }),
  );

  expect(store.getState()).toMatchObject({ user: { familyName: '' }, userFlags: { hasOnboarded: true } });
});

it('joins the community of an invite link once, and tells when it still cannot be seen', async () => {
  const store = makeHousehold();
  const join = jest.spyOn(BackendService, 'addExistingUserToDirectory').mockResolvedValue();
  jest.spyOn(BackendService, 'getAllData').mockRejectedValue(new Error('lost'));
  const params = { directory_code: 'abc', directory_id: '8' };
  const other = { directory_code: 'def', directory_id: '9' };
  const link = () => store.getState().tempAppState.branchParams;
  store.dispatch(AppStateAction.setTempVars({ branchParams: params }));

  await expect(
    store.dispatch(UserAction.addExistingUserToDirectoryViaBranchParams(params)),
  ).resolves.toBeNull();
  expect(join).toHaveBeenCalledWith(1, { directoryByCode: 'abc' });
  expect(link()).toEqual({ ...params, handled: true });

  // Opened while the first was being saved.
  store.dispatch(AppStateAction.setTempVars({ branchParams: other }));
  await store.dispatch(UserAction.addExistingUserToDirectoryViaBranchParams(params));
  expect(link()).toBe(other);
});

it('counts a hint up from nothing, and sends the opposite of the history switch', async () => {
  const store = makeHousehold();
  const update = jest.spyOn(BackendService, 'updateUserFlag').mockResolvedValue({});
  store.dispatch(UserFlagsAction.incrementCareAskOnboardingNumShown());
  store.dispatch(
    userFlagSlice.actions.setUserFlags({ careAskOnboardingNumShown: 2, enableA10yHistory: true }),
  );
  store.dispatch(UserFlagsAction.incrementCareAskOnboardingNumShown());
  await store.dispatch(UserFlagsAction.toggleHistoryFlag());

  expect(update.mock.calls).toEqual([
    [1, { careAskOnboardingNumShown: 1 }],
    [1, { careAskOnboardingNumShown: 3 }],
    [1, { enableA10yHistory: false }],
  ]);
});

describe('a friend', () => {
  const friendship = makeFriendship({ id: 2 });

  it('stays the same object when the answer brings nothing new', async () => {
    const store = makeStore({ friends: [friendship] });
    const data = { ...structuredClone(friendship), _nsVersion: 9, availabilities: [] };
    jest.spyOn(BackendService, 'getFriend').mockResolvedValue({ data });

    await store.dispatch(FriendAction.fetchFriend(2));

    expect(store.getState().friends[0]).toBe(friendship);
  });

  it('leaves the list when the backend no longer has it', async () => {
    const store = makeStore();
    store.dispatch(friendSlice.actions.fetchAllFriends([friendship, makeFriendship({ id: 3 })]));
    jest.spyOn(BackendService, 'getFriend').mockRejectedValue(makeHttpError(404));

    await expect(store.dispatch(FriendAction.fetchFriend(2))).rejects.toMatchObject({
      data: FriendActionError.NOT_FOUND,
    });
    expect(store.getState().friends.map(({ user }) => user.id)).toEqual([3]);
  });
});

it('is the same household for two records of one version', async () => {
  const store = makeHousehold();
  const before = store.getState().user;
  jest.spyOn(BackendService, 'getMyUserInfo').mockResolvedValue(makeUser({ id: 1, _nsVersion: 5 }));

  await expect(store.dispatch(UserAction.fetchMyUserInfo())).resolves.toBe(before);
});
