import { migrations, type StoredRecord } from './migrations';
import { initialStates } from './slices';

const upgrade = (stored: StoredRecord, from: number) =>
  Object.entries(migrations)
    .filter(([version]) => Number(version) > from)
    .reduce((record, [, migrate]) => migrate(record), stored);

it.each<[version: number, change: string, stored: StoredRecord, expected: StoredRecord]>([
  [0, 'drops what moved elsewhere', { familyMembers: [], userFlags: {}, kept: 1 }, { kept: 1 }],
  [
    1,
    'starts three slices anew',
    { user: { id: 4 }, friends: { data: [] }, kept: 1 },
    { availabilities: [], user: initialStates.user, friends: [], kept: 1 },
  ],
  [2, 'empties the friends', { friends: [1] }, { friends: [] }],
  [3, 'drops recent choices', { mruVisibilities: 1, mruIRLVisibility: 2 }, {}],
  [4, 'drops the chats', { groupChats: [1], user: {} }, { user: {} }],
  [5, 'unwraps the friends', { friends: { data: [1] } }, { friends: [1] }],
  [5, 'passes a record without friends', { user: {} }, { user: {} }],
  [6, 'drops all lists', { friends: [], careAsks: [], directMessages: {}, appState: {} }, { appState: {} }],
  [
    7,
    'gives every member roles',
    { user: { familyMembers: [{ id: 1 }, { id: 2, directoryRoles: null }, { id: 3, directoryRoles: [5] }] } },
    {
      user: {
        familyMembers: [
          { id: 1, directoryRoles: [] },
          { id: 2, directoryRoles: [] },
          { id: 3, directoryRoles: [5] },
        ],
      },
    },
  ],
  [8, 'lifts the settings by a level', { appState: { perm: { a: 1 } } }, { appState: { a: 1 } }],
  [8, 'passes settings that were lifted before', { appState: { a: 1 } }, { appState: { a: 1 } }],
  [
    9,
    'forgets the chosen community',
    { appState: { countryCode: 'US', tabsSelectedDirectory: { id: 4 } } },
    { appState: { countryCode: 'US' } },
  ],
  [
    10,
    'moves the flags out of the user record',
    { user: { id: 4, flags: { refreshVersion: 2 } } },
    { user: { id: 4 }, userFlags: { refreshVersion: 2 } },
  ],
])('%i %s', (version, _, stored, expected) => {
  expect(migrations[version]?.(stored)).toEqual(expected);
});

it('brings a record from before all versions up to date', () => {
  const stored = {
    user: { id: 4, familyMembers: [{ id: 1 }] },
    friends: { data: [{ user: { id: 5 } }] },
    groupChats: [{ id: 1 }],
    appState: { perm: { appOpenTsForUserGuidePromo: '2024-05-01T00:00:00.000Z' }, temp: {} },
  };

  expect(upgrade(stored, -1)).toEqual({
    user: initialStates.user,
    appState: { appOpenTsForUserGuidePromo: '2024-05-01T00:00:00.000Z' },
  });
});
