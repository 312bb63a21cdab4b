import { EIrlSubType, EReactionType } from '../../constants';
import { LoggingService } from '../../services';
import type { Availability, KnownUser } from '../../types';
import { makeAvailability, makeChild, makeUser } from '../testing/factories';
import { denormalizeAvailability } from './availabilities';
import {
  formatEventName,
  formatHistoryInfo,
  getFacepileData,
  getJoiningLabel,
  getMessageDataForServerAction,
  getSortedUsers,
} from './availabilityTexts';

const { FINGERS_CROSSED: JOINS, WAVE } = EReactionType;
const { CHILD_ONLY, FAMILY_GATHERING } = EIrlSubType;

const kim = makeChild({ id: 10, name: 'Kim', photoUrl: 'kim.jpg' });
const noor = makeChild({ id: 30, name: 'Noor' });
const users: Record<number, KnownUser> = {
  1: makeUser({ id: 1, familyName: 'Rivera', familyMembers: [kim] }),
  2: makeUser({ id: 2, familyName: 'Okafor' }),
  3: { ...makeUser({ id: 3, familyName: 'Haddad', familyMembers: [noor] }), isFavorite: true },
  4: makeUser({ id: 4, familyName: 'Berg', isActive: false }),
  5: makeUser({ id: 5, familyName: 'Costa' }),
};
const members = { 10: kim, 30: noor };

type Answers = [userId: number, type: EReactionType][];

const resolve = (answers: Answers, fields: Partial<Availability> = {}) =>
  denormalizeAvailability(
    makeAvailability({
      user: 1,
      irlSubtype: FAMILY_GATHERING,
      visibilitySelections: [
        { user: 2 },
        { user: 3, familyMember: 30 },
        { user: 4 },
        { user: 5 },
        { user: 99 },
      ],
      reactions: answers.map(([fromUser, type], id) => ({ id, fromUser, type, ts: '' })),
      ...fields,
    }),
    users,
    members,
  );

it('sorts invitees by their latest answer, then pinned, active and by name, and leaves out unknown ones', () => {
  const sorted = getSortedUsers(
    resolve([
      [5, WAVE],
      [4, WAVE],
      [4, JOINS],
    ]),
  );

  expect(sorted.map(({ familyName }) => familyName)).toEqual(['Berg', 'Haddad', 'Okafor', 'Costa']);
});

describe('who joins', () => {
  it.each<[string | undefined, Answers, number, EIrlSubType]>([
    [undefined, [[2, WAVE]], 1, FAMILY_GATHERING],
    ['You are joining', [[2, JOINS]], 2, FAMILY_GATHERING],
    ['Okafor are joining', [[2, JOINS]], 1, FAMILY_GATHERING],
    ['Noor is joining', [[3, JOINS]], 3, CHILD_ONLY],
    [
      'You, Okafor are joining',
      [
        [2, JOINS],
        [5, JOINS],
      ],
      5,
      FAMILY_GATHERING,
    ],
    [
      'Okafor, Berg +1 are joining',
      [
        [2, JOINS],
        [4, JOINS],
        [5, JOINS],
      ],
      5,
      FAMILY_GATHERING,
    ],
    [
      'Okafor are joining',
      [
        [99, JOINS],
        [2, JOINS],
      ],
      1,
      FAMILY_GATHERING,
    ],
  ])('%s', (label, answers, selfId, irlSubtype) => {
    expect(getJoiningLabel(resolve(answers, { irlSubtype }), selfId)).toBe(label);
  });

  it('shows the children of a playdate and leaves out who cannot come and a host nobody knows', () => {
    const playdate = resolve(
      [
        [2, WAVE],
        [3, JOINS],
      ],
      { irlSubtype: CHILD_ONLY, familyMember: 10 },
    );

    expect(getFacepileData(playdate, users)).toMatchObject([
      { photo: 'kim.jpg_small', initials: 'R', isJoiner: false },
      { initials: 'H', isJoiner: true, isFavorite: true },
      { initials: 'C' },
      { initials: 'B' },
    ]);
    expect(getFacepileData({ ...playdate, user: 99 }, users)).toHaveLength(3);
  });
});

it.each<[string, Partial<Availability>]>([
  ['Rivera + Haddad 1:1 get-together', { visibilitySelections: [{ user: 3 }] }],
  ['Rivera group get-together', {}],
  [
    'Kim + Noor 1:1 playdate',
    { irlSubtype: CHILD_ONLY, familyMember: 10, visibilitySelections: [{ user: 3 }] },
  ],
  [
    'Kim + [kid] 1:1 playdate',
    { irlSubtype: CHILD_ONLY, familyMember: 10, visibilitySelections: [{ user: 2 }] },
  ],
  ["Kim's group playdate", { irlSubtype: CHILD_ONLY, familyMember: 10 }],
  ['Rivera group get-together', { visibilitySelections: [] }],
])('names a get-together "%s"', (name, fields) => {
  const log = jest.spyOn(LoggingService, 'log').mockResolvedValue();

  expect(formatEventName(resolve([], fields), users, [kim], { id: 1 }, false)).toBe(name);
  expect(log).toHaveBeenCalledTimes(fields.visibilitySelections?.length === 0 ? 1 : 0);
  log.mockRestore();
});

describe('what the history tells a family', () => {
  const base = 'app.availability_action_message.family';

  it.each<[type: string, actor: number, reader: number, ids: string[] | undefined]>([
    ['REACTED_WAVE', 2, 2, [`${base}.reacted_wave.instigator`, `${base}.reacted_wave`]],
    ['REACTED_WAVE', 2, 3, undefined],
    ['NAGGED_NOT_REACTED', 2, 3, undefined],
    ['NAGGED_NOT_REACTED', 2, 1, [`${base}.nagged_not_reacted.instigator`, `${base}.nagged_not_reacted`]],
    ['CREATED', 1, 1, [`${base}.created.instigator`, `${base}.created.actor`, `${base}.created`]],
    ['MEMBER_EXITED', 2, 3, [`${base}.member_exited`]],
    ['MEMBER_EXITED', 2, 2, undefined],
  ])('%s by %s, read by %s', (type, actor, reader, ids) => {
    const action = { type, actionUser: users[actor], relatedUsers: [] };

    expect(getMessageDataForServerAction(resolve([]), action, { id: reader })?.messageIds).toEqual(ids);
  });

  it.each([
    ['slotDate', { slotDate: '2024-03-05' }, true, 'date to Tue Mar 5'],
    ['slotDate', { slotDate: '2024-03-05', slotStartTime: '16:00:00' }, true, 'time to Tue Mar 5, 4:00 PM'],
    ['slotDate', { slotDate: '2024-03-05', slotInDay: 3 }, false, 'timeslot to Tuesday afternoon'],
    ['slotInDay', { slotInDay: 1 }, false, 'time to morning'],
    ['whereIrl', { whereIrl: 'H' }, false, 'location'],
  ])('a changed %s: %j', (field, values, isExactTime, change) => {
    const diff = Object.fromEntries(Object.entries(values).map(([name, updated]) => [name, { updated }]));

    expect(formatHistoryInfo('Okafor', field, { diff }, isExactTime)).toBe(`Okafor updated the ${change}`);
    expect(formatHistoryInfo('Okafor', 'constructor', { diff }, isExactTime)).toBe('');
  });
});
