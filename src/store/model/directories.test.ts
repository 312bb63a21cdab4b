import { appConfig } from '../../config';
import { AppConstants, EDirectoryRole, EDirectoryStatus, EDirectoryType } from '../../constants';
import { EUserDataSource, type Directory } from '../../types';
import { makeChild, makeDirectory, makeFamilyMember, makeUser } from '../testing/factories';
import {
  checkShouldShowCalendarNux,
  getCommunityStructureForRoot,
  getDetailedDirectoryName,
  getDirectoryToUseForChatAndFeedTab,
  getFamilyDirectoryRoles,
  getInactiveUserDefaultUserIconText,
  getInviteTextContent,
  getIsAllCommunitiesEnabled,
  getRootDirectory,
  getSortedDirectories,
  getTreeForDir,
  getUserChildrenReprForHexagon,
  isAdmin,
  isAdminInRoot,
  isInvitationsAllowedForDirectory,
  isNotOnboardedWhatsAppStyleLinkUser,
  simpleGetInferredDirectories,
} from './index';

const { STAFF_TERMINAL, STAFF_ROOT, PARENT_LEADER, AI_BUDDY, ADMIN_ROOT } = EDirectoryRole;

// A school with two grades and its special children, and a club.
const school = makeDirectory({ id: 1, name: 'School', isMacroDir: true });
const second = makeDirectory({ id: 2, name: 'Second grade', parentDir: 1, isMacroDir: true });
const first = makeDirectory({ id: 3, name: 'First grade', parentDir: 1, isMacroDir: true });
const roses = makeDirectory({ id: 4, name: 'Roses', parentDir: 3, allowsInvitations: true });
const tulips = makeDirectory({ id: 5, name: 'Tulips', parentDir: 2 });
const admins = makeDirectory({
  id: 6,
  name: 'Admins',
  parentDir: 1,
  directoryType: EDirectoryType.ADMIN_ONLY,
});
const staff = makeDirectory({ id: 7, name: 'Staff', parentDir: 1, directoryType: EDirectoryType.STAFF_ONLY });
const hiddenStaff = makeDirectory({ id: 8, parentDir: 3, directoryType: EDirectoryType.STAFF_ONLY });
const club = makeDirectory({ id: 9, name: 'Zebra club', directoryType: EDirectoryType.TEAM });
const all = [school, second, first, roses, tulips, staff, admins, hiddenStaff, club];
const toMap = (directories: Directory[]) => Object.fromEntries(directories.map(one => [one.id, one]));
const map = toMap(all);

const holding = (...roles: [directory: number, type: EDirectoryRole][]) => [
  makeFamilyMember({ directoryRoles: roles.map(([directory, type]) => ({ directory, type })) }),
];

describe('the tree', () => {
  it('is listed with joined directories first and the special children of the root last', () => {
    const notJoined = { ...first, notPartOf: true };
    const rows = getSortedDirectories(all.map(one => (one === first ? notJoined : one)));

    expect(rows.map(({ name, level, offset }) => `${name} ${level}${offset}`)).toEqual([
      'Zebra club 01',
      'School 00',
      'Second grade 11',
      'Tulips 22',
      'First grade 11',
      'Roses 22',
      'Admins 11',
      'Staff 11',
    ]);
  });

  it('leads from a class to its root, and back to the whole', () => {
    const children = { 1: [first, second], 2: [tulips], 3: [roses], 4: [club] };

    expect(getRootDirectory(4, map)).toBe(1);
    expect(getRootDirectory(99, map)).toBe(99);
    expect(getTreeForDir(5, map, children)).toEqual([school, first, roses, second, tulips]);
    expect(getTreeForDir(99, map, children)).toEqual([]);
  });
});

describe('roles', () => {
  const members = holding([1, STAFF_ROOT], [4, PARENT_LEADER], [6, ADMIN_ROOT], [5, AI_BUDDY]);

  it.each([
    ['a class: a role further up does not count', roses, all, [PARENT_LEADER, ADMIN_ROOT]],
    ['the root: roles below it count', school, all, [STAFF_TERMINAL, PARENT_LEADER, AI_BUDDY, ADMIN_ROOT]],
    ['a list without the admin-only child', school, [first, roses], [STAFF_TERMINAL, PARENT_LEADER]],
    ['all of a list', undefined, [school, roses], [STAFF_TERMINAL, PARENT_LEADER]],
  ])('in %s', (_, directory, directories, expected) => {
    expect(getFamilyDirectoryRoles(directory, members, directories, map)).toEqual(expected);
  });

  it('sit on the admin-only child, not on the root', () => {
    expect(isAdminInRoot(all, holding([6, ADMIN_ROOT]), 1)).toBe(true);
    expect(isAdminInRoot(all, holding([1, ADMIN_ROOT]), 1)).toBe(false);
  });

  it.each<[string, Partial<Directory>, boolean, number[], EDirectoryRole | undefined, boolean]>([
    ['a joined class', {}, false, [4], undefined, true],
    ['a joined class without the link that is needed', {}, true, [4], undefined, false],
    ['a class that allows nobody', { allowsInvitations: false }, false, [4], undefined, false],
    ['a class that was not joined', {}, false, [], undefined, false],
    ['a class below an administrated root', { directoryInviteLink: 'x' }, true, [6], ADMIN_ROOT, true],
  ])('decide whether one may invite into %s', (_, fields, needsLink, joined, role, expected) => {
    const user = makeUser({
      directories: all.filter(({ id }) => joined.includes(id)),
      familyMembers: role ? holding([6, role]) : [],
    });

    expect(isInvitationsAllowedForDirectory(user, { ...roses, ...fields }, map, needsLink)).toBe(expected);
  });

  it.each([
    ['development', AppConstants.stagingAdminUsers[0], true],
    ['production', AppConstants.stagingAdminUsers[0], false],
    ['production', 41, true],
    ['elsewhere', 41, false],
  ])('of the built-in administrators in %s', (environment, id = 0, expected) => {
    jest.replaceProperty(AppConstants, 'prodAdminUsers', [41]);
    jest.replaceProperty(appConfig, 'AppInfo', {
      ...appConfig.AppInfo,
      environment: environment as 'staging',
    });

    expect(isAdmin(id)).toBe(expected);
    jest.restoreAllMocks();
  });
});

describe('the scope of a tab', () => {
  it.each([
    ['a joined class', roses, [roses, first], false, roses],
    ['a class that was left', roses, [first, school], false, first],
    ['an admin-only directory sent to its parent', admins, [admins, school], true, school],
    ['a directory without a joined ancestor', roses, [club], false, undefined],
  ])('for %s', (_, selected, shown, sendToParent, expected) => {
    expect(getDirectoryToUseForChatAndFeedTab(selected, shown, map, sendToParent)).toBe(expected);
  });

  it.each([
    ['one class: no', [roses], [first], false],
    ['two classes of one grade: no', [roses, { ...tulips, parentDir: 3 }], [first], false],
    ['classes of two grades: yes', [roses, tulips], [first, second], true],
    ['two clubs and no grouping: yes', [club, { ...club, id: 10 }], [], true],
  ])('offers "All communities" to %s', (_, terminals, groupings, expected) => {
    expect(getIsAllCommunitiesEnabled(terminals, groupings)).toBe(expected);
  });
});

describe('the directories that families share', () => {
  const creator = makeUser({ directories: [school, first, second, roses, tulips, club] });
  const namesFor = (...families: Directory[][]) =>
    simpleGetInferredDirectories(
      creator,
      [creator, ...families.map(directories => makeUser({ directories }))],
      map,
    ).map(({ name }) => name);

  it.each([
    [
      'what all have in common',
      [[roses, club], [club, roses], []],
      ['Roses', 'First grade', 'School', 'Zebra club'],
    ],
    [
      'else every class of anyone',
      [[tulips], [roses]],
      ['Tulips', 'Second grade', 'School', 'Roses', 'First grade'],
    ],
    ['without naming a grade twice', [[roses, first]], ['Roses', 'First grade', 'School']],
    ['nothing for strangers', [[makeDirectory()]], []],
  ])('are %s', (_, families, expected) => {
    expect(namesFor(...families)).toEqual(expected);
  });
});

describe('families', () => {
  it('are named by the children who are in the directory, else by all', () => {
    const user = makeUser({
      familyMembers: [
        makeChild({ name: 'zoe', directories: [4] }),
        makeChild({ name: 'Kim' }),
        makeFamilyMember(),
      ],
    });

    expect(getUserChildrenReprForHexagon(user, 4)).toBe('zoe');
    expect(getUserChildrenReprForHexagon(user, 5)).toBe('Kim, zoe');
  });

  it('without a name show what is known of them', () => {
    const member = makeFamilyMember({ profileEmail: { email: 'a@b.example' } });

    expect(getInactiveUserDefaultUserIconText(makeUser({ familyName: '', familyMembers: [member] }))).toBe(
      'a@b.example',
    );
    expect(
      isNotOnboardedWhatsAppStyleLinkUser({
        isActive: false,
        dataSource: EUserDataSource.WHATSAPP_STYLE_LINK,
      }),
    ).toBe(true);
  });
});

describe('the calendar hint', () => {
  const hinted = { ...roses, enableCalendarNux: true };
  const taken = { ...hinted, id: 20, aiBuddyCount: 2 };
  const everything = { id: -1, name: 'All communities' };

  it.each<[string, Parameters<typeof checkShouldShowCalendarNux>[0], Directory[], boolean]>([
    ['a class', hinted, [], true],
    ['a graduated class', { ...hinted, directoryStatus: EDirectoryStatus.GRADUATED }, [], false],
    ['a class with two buddies', taken, [], false],
    ['the same when the user began there', { ...taken, hasStartedCalendarSetup: true }, [], true],
    [
      'a class that is all done',
      {
        ...taken,
        hasStartedCalendarSetup: true,
        isCalendarSetupComplete: true,
        hasFinishedCalendarSetup: true,
      },
      [],
      false,
    ],
    ['a grade', first, [hinted, tulips], true],
    ['a grade where one class is taken care of', first, [hinted, taken], false],
    ['a grade that was not joined', { ...first, notPartOf: true }, [hinted], false],
    ['all communities', everything, [hinted], true],
    ['the staff', { ...staff, enableCalendarNux: true }, [hinted], false],
    ['nothing', undefined, [hinted], false],
  ])('for %s', (_, directory, directories, expected) => {
    expect(checkShouldShowCalendarNux(directory, directories, directories)).toBe(expected);
  });
});

describe('the editable tree', () => {
  it('of a stored root has an open slot wherever something can be added', () => {
    const structure = getCommunityStructureForRoot(school, toMap([school, first, roses]));
    const nodes = structure.traverse();

    expect(
      nodes.map(node => `${node.level()} ${node.isMacro() ? 'grouping' : 'community'} ${node.name ?? '–'}`),
    ).toEqual([
      '1 grouping School',
      '2 grouping First grade',
      '3 community Roses',
      '3 community –',
      '2 grouping –',
      '3 community –',
      '2 community –',
    ]);
    expect(nodes[2]).toMatchObject({ id: '4' });
    expect(nodes[3]?.id).toMatch(/^new_[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  });

  it('gives a new structure for a change and itself for none', () => {
    const structure = getCommunityStructureForRoot(school, toMap([school, first, roses]));
    const { ELEMENTARY } = EDirectoryType;

    for (const unchanged of [
      structure.addCommunity('none', 'Lilies', false, ELEMENTARY),
      structure.deleteCommunity('1'),
      structure.updateCommunity('1', 'Renamed'),
    ]) {
      expect(unchanged).toBe(structure);
    }

    const grown = structure.addCommunity('1', 'Third grade', true, ELEMENTARY, 20);
    const added = grown.traverse().find(({ name }) => name === 'Third grade');
    expect(grown).not.toBe(structure);
    expect(added?.getAllTerminals()).toMatchObject([{ name: undefined, opportunitySize: 20, parent: added }]);

    const renamed = grown.updateCommunity('3', 'Grade one').root.children[0];
    expect(renamed).toMatchObject({ name: 'Grade one' });
    expect(renamed?.isExisting()).toBe(false);
    expect(renamed?.children[0]).toMatchObject({ name: 'Roses', parent: renamed });

    expect(grown.deleteCommunity('4').findCommunityNode('4')).toBeUndefined();
  });
});

describe('the invitation by mail', () => {
  const invited = { ...roses, name: 'roses', directoryInviteLink: 'https://join.example/r' };

  it('names the community and its root, and takes the kind from the community', () => {
    const { body, cc } = getInviteTextContent(invited, { ...club, name: 'zebras' }, false);

    expect(body).toMatch(
      /^Hi! Parents in Roses \(Zebras\) are using Tandrel .* included\.\n\n🎉 Tap here to download the app: 🎉\nhttps:\/\/join\.example\/r\n\n/,
    );
    expect(body).toContain('from our school emails');
    expect(cc).toBe(`invites+4@${AppConstants.stagingInvitesEmailDomain}`);
  });

  it('names the staff of a school plainly', () => {
    expect(getDetailedDirectoryName(staff, school, true)).toBe('Staff');
    expect(getDetailedDirectoryName(staff, school)).toBe('Staff (School)');
  });
});
