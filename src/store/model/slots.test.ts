import dayjs from 'dayjs';

import { EReactionType, EWhenType } from '../../constants';
import { makeAvailability } from '../testing/factories';
import { checkFailedEvent, checkPastEvent, denormalizeAvailability } from './availabilities';
import {
  formatSlot,
  getAvailabilityTimes,
  getPastLimit,
  getSlotDatetime,
  getTimeSlotOptionsForRange,
  getWeekDays,
  getWeekTimeSlotOptions,
} from './slots';

/** On the 5th of March 2024, a Tuesday, by the clock of this machine. */
const at = (hour: number, minute = 0, day = 5) => new Date(2024, 2, day, hour, minute).toISOString();

beforeEach(() => {
  jest.useFakeTimers();
});
afterEach(() => jest.useRealTimers());

describe('when a get-together begins and ends', () => {
  it.each([
    [
      'a part of the day wins over a start time',
      { slotInDay: EWhenType.DINNER, slotStartTime: '09:15:00' },
      at(16, 30),
      at(20),
    ],
    ['a start time gives two hours', { slotStartTime: '09:15:00' }, at(9, 15), at(11, 15)],
    ['a set end holds', { slotStartTime: '10:00:00', slotEndTime: '14:00:00' }, at(10), at(14)],
    ['also for a part of the day', { slotInDay: EWhenType.MORNING, slotEndTime: '13:00:00' }, at(8), at(13)],
  ])('%s', (_, slot, slotStart, slotEnd) => {
    const times = { slotStartTime: null, ...slot, slotDate: '2024-03-05' };

    expect(getAvailabilityTimes(times)).toEqual({ slotStart, slotEnd });
  });

  it.each([
    ['neither a part of the day nor a time', { slotStartTime: null }],
    ['an unknown part of the day', { slotInDay: 9 as EWhenType }],
    ['no day', { slotDate: undefined as unknown as string }],
  ])('leaves the instants of a record with %s out', (_, fields) => {
    const resolved = denormalizeAvailability(makeAvailability(fields), {}, {});

    expect(resolved.startDatetime).toBeUndefined();
    expect(checkPastEvent(resolved)).toBe(true);
  });

  it('tells a caller who asks for a slot without a time', () => {
    expect(() => getSlotDatetime('2024-03-05')).toThrow(
      'Either slotStartTime or slotInDay should be provided',
    );
  });

  it('is over only at its own end, and has failed when nobody had joined', () => {
    const party = makeAvailability({
      slotDate: '2024-03-05',
      slotStartTime: '10:00:00',
      slotEndTime: '14:00:00',
    });
    const joined = { id: 1, type: EReactionType.FINGERS_CROSSED, fromUser: 2, ts: at(9) };

    jest.setSystemTime(new Date(at(13, 59)));
    expect([checkPastEvent(denormalizeAvailability(party, {}, {})), checkFailedEvent(party)]).toEqual([
      false,
      false,
    ]);
    jest.setSystemTime(new Date(at(14, 1)));
    expect([checkPastEvent(denormalizeAvailability(party, {}, {})), checkFailedEvent(party)]).toEqual([
      true,
      true,
    ]);
    expect(checkFailedEvent({ ...party, reactions: [joined] })).toBe(false);
  });
});

it.each([
  [at(16, 59), '2024-03-05', 'TU'],
  [at(17), '2024-03-06', 'WE'],
])('offers seven days at %s, from %s on', (now, firstDate, firstDay) => {
  jest.setSystemTime(new Date(now));

  const days = [...getWeekTimeSlotOptions().keys()];

  expect([days.length, days[0]]).toEqual([7, firstDate]);
  expect(getWeekDays()[0]).toBe(firstDay);
  expect(getTimeSlotOptionsForRange(new Date(), dayjs().add(90, 'day').toDate()).size).toBe(90);
});

it('describes the parts of a day for a picker', () => {
  jest.setSystemTime(new Date(at(9)));

  expect(getWeekTimeSlotOptions().get('2024-03-05')?.[1]).toEqual({
    label: 'lunchtime',
    labelWithDay: 'Tuesday\nlunchtime',
    slotInDay: EWhenType.LUNCH,
    slotDate: '2024-03-05',
    slotDay: 'Tuesday',
    value: { slotInday: EWhenType.LUNCH, label: 'lunchtime', date: '2024-03-05' },
  });
  expect(formatSlot({ slotDate: '2024-03-05', slotInDay: EWhenType.AFTERNOON })).toBe(
    'Tue, Mar 5th afternoon',
  );
});

it('counts what ended yesterday evening as past only after midnight of the buffer day', () => {
  jest.setSystemTime(new Date(at(0, 30, 7)));

  expect(at(20, 0, 5) <= getPastLimit(1)).toBe(true);
  expect(at(20, 0, 6) <= getPastLimit(1)).toBe(false);
  expect(at(0, 29, 7) <= getPastLimit()).toBe(true);
});
