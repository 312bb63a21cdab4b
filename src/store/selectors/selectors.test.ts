import { allDirectories, EDirectoryRole, EDirectoryStatus, EDirectoryType } from '../../constants';
import { Permission, PermissionStatus, type SelfUser } from '../../types';
import { tempAppStateSlice } from '../slices';
import {
  makeChild,
  makeDirectory,
  makeFamilyMember,
  makeFriendship,
  makeMinimalUser,
  makeUser,
} from '../testing/factories';
import { makeStore } from '../testing/store';
import { select, selectFamilyMembersAsArray, selectAdultFamilyMembersWithNamesAsArray } from './index';

const school = makeDirectory({ id: 1, name: 'School', isMacroDir: true });
const grade = makeDirectory({ id: 2, name: 'Grade', parentDir: 1, isMacroDir: true });
const roses = makeDirectory({ id: 3, name: 'Roses', parentDir: 2, allowsInvitations: true });
const tulips = { ...makeDirectory({ id: 4, name: 'Tulips', parentDir: 2 }), type: EDirectoryType.ELEMENTARY };
const otherGrade = {
  ...makeDirectory({ id: 5, name: 'Other', parentDir: 1 }),
  type: EDirectoryType.ELEMENTARY,
};
const admins = makeDirectory({ id: 6, parentDir: 1, directoryType: EDirectoryType.ADMIN_ONLY });

const stateOf = (user: Partial<SelfUser>, slices: Parameters<typeof makeStore>[0] = {}) =>
  makeStore({
    user: { ...makeUser({ id: 1, directories: [school, grade, roses] }), ...user },
    ...slices,
  }).getState();

describe('a known household', () => {
  const store = makeStore({
    user: makeUser({ id: 1, familyName: 'Self' }),
    friends: [
      makeFriendship({ id: 2, familyName: 'Friend' }),
      makeFriendship({ id: 1, familyName: 'Myself' }),
    ],
    minimalUser: Object.fromEntries(
      [1, 2, 3].map(id => [id, makeMinimalUser({ id, familyName: 'Mentioned' })]),
    ),
  });

  it.each([
    [1, 'Self'],
    [2, 'Friend'],
    [3, 'Mentioned'],
    [0, undefined],
    [undefined, undefined],
  ])('%s is the fullest record: %s', (id, familyName) => {
    expect(select.users.byId(store.getState(), id)?.familyName).toBe(familyName);
  });

  it('is the same object until something about households changes', () => {
    const before = select.users.data(store.getState());
    store.dispatch(tempAppStateSlice.actions.addValue({ bannerDismissed: true }));

    expect(select.users.data(store.getState())).toBe(before);
  });
});

describe('the community of the tabs', () => {
  const notJoined = { directoriesNotPartOf: [tulips] };

  it.each<[string, number | undefined, Partial<SelfUser>, number]>([
    ['nothing was chosen and there is one root', undefined, {}, 1],
    ['it was joined', 3, {}, 3],
    ['it was left but is still seen', 4, notJoined, 4],
    ['it is no longer seen and there is one root', 99, {}, 1],
    ['it is no longer seen and there is no root', 99, { directories: [] }, -1],
    ['all were chosen and there is one root', -1, {}, 1],
    ['all were chosen of several', -1, { directories: [school, makeDirectory({ id: 9 })] }, -1],
  ])('when %s', (_, id, user, expected) => {
    const selection = id === undefined ? undefined : makeDirectory({ id, name: 'As it was' });
    const appState = { postTranslations: {}, tabsSelectedDirectory: selection };
    const selected = select.selfUser.selectedDirectory(stateOf(user, { appState }));

    expect(selected.id).toBe(expected);
    expect(selected.name).not.toBe('As it was');
    if (expected === -1) expect(selected).toBe(allDirectories);
  });
});

it('reads not-joined directories in the same form as joined ones', () => {
  const state = stateOf({ directoriesNotPartOf: [{ ...tulips, opportunitySize: 12, zipcode: '94110' }] });

  expect(select.selfUser.directoryById(state, 4)).toMatchObject({
    notPartOf: true,
    directoryType: EDirectoryType.ELEMENTARY,
    directoryOpportunitySize: 12,
    directoryZipcode: '94110',
  });
  expect(select.selfUser.directoryById(state, 0)).toBeNull();
});

it('files directories under their parents', () => {
  const state = stateOf({ directoriesNotPartOf: [tulips] });
  const idsOf = (map: Readonly<Record<string, { id: number }[] | undefined>>) =>
    Object.fromEntries(Object.entries(map).map(([parent, all]) => [parent, all?.map(({ id }) => id)]));

  expect(idsOf(select.selfUser.directoriesByParentMap()(state))).toEqual({ 2: [3] });
  expect(idsOf(select.selfUser.directoriesByParentMap(true, true)(state))).toEqual({
    NO_PARENT: [1],
    1: [2],
    2: [3, 4],
  });
  expect(select.selfUser.allDirectoriesInTree(state, 3).map(({ id }) => id)).toEqual([1, 2, 3]);
});

describe('the directories that may be joined', () => {
  const friends = [makeFriendship({ directories: [tulips, otherGrade] })];
  const administrator = {
    directories: [school, grade, roses, admins],
    familyMembers: [
      makeFamilyMember({ directoryRoles: [{ directory: 6, type: EDirectoryRole.ADMIN_ROOT }] }),
    ],
  };
  const transitioned = { ...tulips, status: EDirectoryStatus.TRANSITIONED };

  it.each<[string, Partial<SelfUser>, typeof friends, boolean, number[]]>([
    ['where friends are', { directoriesNotPartOf: [otherGrade, tulips] }, friends, false, [5, 4]],
    ['not where no friend is', { directoriesNotPartOf: [tulips] }, [], false, []],
    ['not a class of the past', { directoriesNotPartOf: [transitioned] }, friends, false, []],
    ['for administrators all', { ...administrator, directoriesNotPartOf: [transitioned] }, [], false, [4]],
    ['only administrated roots: none', { directoriesNotPartOf: [tulips] }, friends, true, []],
  ])('%s', (_, user, ownFriends, adminRootsOnly, expected) => {
    const state = stateOf(user, { friends: ownFriends });

    expect(select.selfUser.eligibleDirectoriesNotPartOf(state, adminRootsOnly).map(({ id }) => id)).toEqual(
      expected,
    );
  });

  it('and invited into: the classes of a grade, not those beside it', () => {
    const beside = makeDirectory({ id: 7, parentDir: 1, allowsInvitations: true });
    const state = stateOf({ directories: [school, grade, roses, beside] });
    const idsUnder = (id?: number) =>
      select.selfUser.eligibleTerminalsByMacroForInvitations(state, id).map(terminal => terminal.id);

    expect([idsUnder(2), idsUnder(3), idsUnder(99), idsUnder()]).toEqual([[3], [], [], []]);
    expect(idsUnder(1).sort()).toEqual([3, 7]);
  });
});

it('tells the adults of a household apart', () => {
  const self = makeFamilyMember({ createdViaImport: true, matchesAccessToken: true, approvedPhone: '+1' });
  const imported = makeFamilyMember({ createdViaImport: true });
  const state = stateOf({ familyMembers: [self, imported, makeChild()] });

  expect(select.selfUser.signedInMember(state)).toBe(self);
  expect(select.selfUser.otherParentSelector(state)).toBe(imported);
  expect(select.selfUser.otherParentSelector(state, true)).toBeUndefined();
  expect(select.selfUser.createdViaImportIssuesFlowsEligible(state)).toBe(false);
});

describe('friends in a grid', () => {
  const teacherOf = (directory: number) =>
    makeFamilyMember({ directoryRoles: [{ directory, type: EDirectoryRole.STAFF_TERMINAL }] });
  const friendsIn = [school, grade, roses];
  const state = stateOf(
    {},
    {
      friends: [
        makeFriendship({
          familyName: 'Zulu',
          directories: friendsIn,
          familyMembers: [makeChild({ name: 'Ann' })],
        }),
        makeFriendship({ familyName: 'Moss', directories: friendsIn, familyMembers: [teacherOf(2)] }),
        makeFriendship({ familyName: 'Bell', directories: friendsIn, isFavorite: true }),
        makeFriendship({ familyName: 'Strangers', directories: [makeDirectory()] }),
      ],
    },
  );
  const gridKeys = ['-isActive', '-isFavorite', 'isStaff', 'sortKey'];

  it.each<[string, number | undefined, boolean, string[]]>([
    ['of a class: a teacher of the grade is a family here', 3, false, ['Bell', 'Zulu', 'Moss']],
    ['of the grade: the teacher is staff, and last', 2, true, ['Bell', 'Zulu', 'Moss']],
    ['of the grade without staff', 2, false, ['Bell', 'Zulu']],
    ['of everywhere without staff', undefined, false, ['Bell', 'Zulu']],
  ])('%s', (_, directoryId, includeStaff, expected) => {
    const rows = select.friends.alphabetical(state, directoryId, includeStaff, gridKeys);

    expect(rows.map(({ familyName }) => familyName)).toEqual(expected);
    expect(select.friends.alphabetical(state, directoryId, includeStaff, gridKeys)).toBe(rows);
  });
});

it('shows a hint until its limit, and never without both numbers', () => {
  const due = (userFlags: object) => select.userFlags.shouldShowCareAskReviewNux(stateOf({}, { userFlags }));

  expect(due({ careAskOnboardingNumShown: 0, careAskOnboardingLimit: 1 })).toBe(true);
  expect(due({ careAskOnboardingNumShown: 1, careAskOnboardingLimit: 1 })).toBe(false);
  expect(due({ careAskOnboardingNumShown: null, careAskOnboardingLimit: 1 })).toBe(false);
});

it('takes permissions as checked when all were answered; a missing camera does not count', () => {
  const answered = new Permission(PermissionStatus.Denied);
  const three = { contacts: answered, notifications: answered, photoLibrary: answered };
  const isAllChecked = (permissions: object) =>
    select.permissions.isAllChecked(stateOf({}, { permissions: permissions as never }));

  expect(isAllChecked(three)).toBe(true);
  expect(isAllChecked({ ...three, camera: new Permission() })).toBe(false);
});

it('lists members being entered with the saved ones first', () => {
  const onboarding = {
    isMemberOfMultipleHouseholds: false,
    familyMembers: Object.fromEntries(
      ['new', '15', '7'].map(key => [key, makeFamilyMember({ id: Number(key) || 0, name: key })]),
    ) as never,
  };
  const state = stateOf({}, { onboarding });

  expect(selectFamilyMembersAsArray(state).map(({ name }) => name)).toEqual(['7', '15', 'new']);
  expect(selectAdultFamilyMembersWithNamesAsArray(state).map(({ name }) => name)).toEqual(['7', '15']);
});
