import { EIrlSubType, EReactionType } from '../../constants';
import type { Availability, CommunityFyi } from '../../types';
import { makeAvailability, makeChild, makeCommunityFyi, makeUser } from '../testing/factories';
import { getAnswerStatus } from './answers';
import { denormalizeAvailability } from './availabilities';
import { formatEventDateLine } from './availabilityTexts';
import { denormalizeFyi, getTimeRepresentation } from './fyis';

it.each<[Partial<CommunityFyi>, string]>([
  [{}, 'Mon Mar 9'],
  [{ endDate: '2026-03-09' }, 'Mon Mar 9'],
  [{ startTime: '15:00:00' }, 'Mon Mar 9, 3:00 PM'],
  [{ startTime: '15:00:00', endDate: '2026-03-09', endTime: '17:00:00' }, 'Mon Mar 9, 3:00 PM - 5:00 PM'],
  [{ startTime: '15:00:00', endTime: '17:00:00' }, 'Mon Mar 9, 3:00 PM - 5:00 PM'],
  [{ endDate: '2026-03-11' }, 'Mon Mar 9 - Wed Mar 11'],
  [
    { startTime: '18:00:00', endDate: '2026-03-11', endTime: '10:00:00' },
    'Mon Mar 9, 6:00 PM - Wed Mar 11, 10:00 AM',
  ],
])('tells the time of the FYI %j', (fields, text) => {
  expect(getTimeRepresentation(denormalizeFyi(makeCommunityFyi(fields), {}, {}))).toBe(text);
});

it.each<[Partial<Availability>, string]>([
  [{ slotEndTime: '14:00:00' }, 'Sat Mar 7, 10:00 - 2:00 PM'],
  [{}, 'Sat Mar 7, 10:00 AM'],
  [{ slotStartTime: null }, 'Sat Mar 7'],
  [{ timeToBeConfirmed: true }, 'Sat Mar 7, To be confirmed: 10:00 AM'],
])('tells the time of the get-together %j', (fields, text) => {
  expect(formatEventDateLine(makeAvailability(fields))).toBe(text);
});

describe('the answers to a get-together', () => {
  const { FINGERS_CROSSED: YES, WAVE: NO } = EReactionType;
  const [HOST, PATEL, JONES] = [1, 2, 3];
  const kim = makeChild();
  const users = {
    [HOST]: makeUser({ id: HOST }),
    [PATEL]: makeUser({ id: PATEL, familyName: 'Patel' }),
    [JONES]: makeUser({ id: JONES, familyName: 'Jones' }),
  };
  const statusFor = (viewer: number, answers: EReactionType[], isPast = false, irlSubtype?: EIrlSubType) => {
    const stored = makeAvailability({
      irlSubtype,
      visibilitySelections: [{ user: PATEL, familyMember: irlSubtype && kim.id }, { user: JONES }],
      reactions: answers.map((type, index) => ({ id: index, type, fromUser: PATEL + index, ts: '' })),
    });

    return getAnswerStatus(denormalizeAvailability(stored, users, { [kim.id]: kim }), viewer, isPast);
  };

  it.each([
    [HOST, [], undefined],
    [HOST, [NO], undefined],
    [HOST, [NO, NO], 'No one can make it!'],
    [JONES, [NO], undefined],
    [PATEL, [NO], "You can't make it!"],
    [PATEL, [NO, YES], 'Jones are joining!'],
    [PATEL, [YES], 'You are joining!'],
  ])('read for family %i, after %j, as %s', (viewer, answers, text) => {
    expect(statusFor(viewer, answers)?.text).toBe(text);
  });

  it('begin with names, which may be cut, and end with how many come', () => {
    const status = statusFor(HOST, [YES, YES]);
    expect(status?.text.slice(status.names.length)).toBe(' are joining!');
  });

  it('name the child of a playdate', () => {
    expect(statusFor(PATEL, [NO], false, EIrlSubType.CHILD_ONLY)?.text).toBe("Kim can't make it!");
  });

  it('keep their thumb once it is over', () => {
    expect(statusFor(HOST, [YES], true)).toMatchObject({
      text: 'This event is in the past!',
      isJoining: true,
    });
  });
});
