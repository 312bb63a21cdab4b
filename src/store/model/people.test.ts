import { IllustrationUtil } from '../../utils';
import { makeChild, makeDirectory, makeFamilyMember, makeUser } from '../testing/factories';
import {
  allowedSmsFamilyMember,
  buildFriendshipGraph,
  getContactsWithPhoneNumber,
  getDefaultUserIcon,
  getFriendChildren,
  getPhotosAndInitials,
  getValidPhoneNumbers,
  matchFriendSearch,
} from './index';

describe('the search for a friend', () => {
  const family = makeUser({
    familyName: 'Van Rivera-Cruz',
    familyMembers: [
      makeFamilyMember({
        name: 'Ana María',
        lastName: 'de la Stone',
        approvedPhone: '+12003001234',
        phoneIsVisibleOnProfile: true,
        profileEmail: { email: 'ada@example.com', isVisibleOnProfile: false },
      }),
      makeFamilyMember({
        name: 'Ben',
        lastName: "O'Neil",
        approvedPhone: '+15551112222',
        profileEmail: { email: 'b-neil@example.com', isVisibleOnProfile: true },
      }),
    ],
  });

  /** Its address shows only where there is no name. */
  const invited = makeFamilyMember({
    name: '',
    approvedPhone: '+12003012340',
    phoneIsVisibleOnProfile: true,
    profileEmail: { email: 'lena.k@example.com' },
  });

  it.each([
    ['', true],
    ['riv', true],
    ['vera', false],
    ['van ben', true],
    ['van kim', false],
    ['STO', true],
    ['maria', true],
    ['Ana María ', true],
    ['de la Stone', true],
    ['cruz', true],
    ['Rivera-Cruz', true],
    ['b-neil@', true],
    ['o’neil', true],
    ['3001', true],
    ['1112', false],
    ['ada@', false],
  ])('"%s" finds the family: %s', (query, expected) => {
    expect(matchFriendSearch(query, family)).toBe(expected);
  });

  it.each([
    ['+1 (200) 300-1234', family],
    ['Mensah', makeUser({ familyName: 'Osei/Mensah' })],
    ['Nia', makeUser({ familyMembers: [makeFamilyMember({ name: 'Antonia (Nia)' })] })],
    ['garcia', makeUser({ familyName: '🌻García' })],
    ['🌻', makeUser({ familyName: 'García 🌻' })],
    ['احمد', makeUser({ familyName: 'عائلة أحمد' })],
    ['小明', makeUser({ familyName: '王小明' })],
    ['lena.k', makeUser({ familyName: '', familyMembers: [invited] })],
  ])('"%s" finds what stands on the screen', (query, shown) => {
    expect(matchFriendSearch(query, shown)).toBe(true);
    expect(matchFriendSearch(query, makeUser({ familyName: 'Other', familyMembers: [invited] }))).toBe(false);
  });
});

it('knows who shares a directory with whom', () => {
  const [a, b] = [makeDirectory({ id: 1 }), makeDirectory({ id: 2 })];
  const users = [
    makeUser({ id: 1, directories: [a, b] }),
    makeUser({ id: 2, directories: [b] }),
    makeUser({ id: 3, directories: [a, b] }),
    makeUser({ id: 4 }),
  ];

  expect(buildFriendshipGraph(users)).toEqual({ 1: [3, 2], 2: [1, 3], 3: [1, 2], 4: [] });
});

it('gives a family without a photo its initials, and always the same picture', () => {
  const { illustrationMap } = IllustrationUtil;

  expect(getDefaultUserIcon('abc')).toBe(illustrationMap[0]);
  expect(getDefaultUserIcon('a')).toBe(illustrationMap[1]);
  expect(getDefaultUserIcon('')).toBeUndefined();
  expect(
    getPhotosAndInitials([
      { familyName: 'van Rivera', profilePhotoUrl: 'a.jpg' },
      { toFirstName: 'Ada' },
      { familyMember: { photoUrl: 'b.jpg' } },
    ]),
  ).toMatchObject([
    { photo: 'a.jpg_small', initials: 'VR' },
    { initials: 'A' },
    { photo: 'b.jpg_small', initials: '#' },
  ]);
});

it('invites by text message the first adult who can be reached', () => {
  const reachable = makeFamilyMember({ approvedPhone: '+12003001111' });
  const familyMembers = [makeChild({ approvedPhone: '+1' }), { ...reachable, smsBlocked: true }, reachable];

  expect(allowedSmsFamilyMember({ familyMembers })).toBe(reachable);
});

it('lists the children of friends for an invitation, the likeliest first', () => {
  const friend = makeUser({
    id: 1,
    directories: [makeDirectory({ id: 5 })],
    familyMembers: [
      makeChild({ id: 11, directories: [5], dateOfBirth: '2015-01-01' }),
      makeChild({ id: 12, directories: [5, 6], dateOfBirth: '2016-01-01' }),
      makeChild({ id: 13, directories: [] }),
    ],
  });
  const childless = makeUser({ id: 2, directories: friend.directories });
  const invited = makeUser({ id: 3, isActive: false, familyName: 'Okafor', directories: friend.directories });
  const elsewhere = makeUser({ id: 4, familyMembers: friend.familyMembers });
  const rows = getFriendChildren([friend, childless, invited, elsewhere], {
    ownChildDirectories: [6],
    directoryFilter: [5],
    initiallySelected: [13],
    selected: [13],
  });

  expect(rows['1']?.map(({ id }) => id)).toEqual([13, 12, 11]);
  expect(rows['1']?.[1]).toMatchObject({
    parentId: 1,
    numberOfDirectoriesKidIsIn: 1,
    numberOfGoingOpenKidDirectoriesKidIsIn: 1,
    isSiblingSelected: true,
  });
  expect(rows['3']).toMatchObject([{ name: 'Okafor', parentId: 3 }]);
  expect(Object.keys(rows)).toEqual(['1', '3']);
});

describe('phone numbers of contacts', () => {
  it.each([
    ['(212) 555-0123', '+12125550123'],
    ['+44 20 7123 4567', '+442071234567'],
    ['+1 200 300 1234', '+12003001234'],
    ['07400 123456', '+447400123456'],
    ['+1 212 555 0199', undefined],
    ['212 555 0188', undefined],
    ['12', undefined],
  ])('%s is usable as %s', (number, expected) => {
    const taken = [{ number: '212 555 0188' }];
    const [entry] = getValidPhoneNumbers([{ number }], taken, '+12125550199', ['US', 'GB']);

    expect(entry?.formattedPhoneNumber).toBe(expected);
  });

  it('are scanned in batches, and not again while the list is the same', async () => {
    const frames = jest.fn((callback: () => void) => setTimeout(callback, 0));
    Object.assign(globalThis, { requestAnimationFrame: frames });
    const contacts = Array.from({ length: 101 }, (_, index) => ({
      phoneNumbers: index % 100 === 0 ? [{ number: '2125550123', formattedPhoneNumber: '' }] : [],
    }));

    const [scan, cache] = await getContactsWithPhoneNumber(contacts, 'US');
    expect(scan.contactsWithPhoneNumber.map(({ contactIndex }) => contactIndex)).toEqual([0, 100]);
    expect(frames).toHaveBeenCalledTimes(3);

    expect((await getContactsWithPhoneNumber(contacts, 'US', cache))[0]).toBe(scan);
    expect(frames).toHaveBeenCalledTimes(3);
  });
});
