/*
 * Checks the date helpers, most of them against a clock that `onDay` freezes at 12:30 local time.
 * It must run before the helper, which reads the present when called. `text` writes results in
 * local time too, and the hook after each test gives the real clock back.
 */
import dayjs from 'dayjs';

import { DateUtil } from './DateUtil';

/** Weekdays of June 2024: the 2nd is a Sunday, the 7th a Friday. */
const onDay = (day: number) => jest.useFakeTimers({ now: new Date(2024, 5, day, 12, 30) });
const text = (date: Parameters<typeof dayjs>[0]) => dayjs(date).format('MM-DD HH:mm');

afterEach(() => jest.useRealTimers());

// On Sunday the 2nd, `day()` is 0, so Monday lies (0 + 6) % 7 = 6 days back. On Friday the 7th the
// remainder is 0, which becomes 7 and leads to the 14th.
it.each([
  [2, '05-27 12:30', '06-07 12:30', '05-31 12:30'],
  [3, '06-03 12:30', '06-07 12:30', '05-31 12:30'],
  [7, '06-03 12:30', '06-14 12:30', '06-07 12:30'],
  [8, '06-03 12:30', '06-14 12:30', '06-07 12:30'],
])('on June %i finds Monday, the next Friday and the last one', (day, monday, next, last) => {
  onDay(day);

  expect(text(DateUtil.getFirstDayOfTheWeek())).toBe(monday);
  expect(text(DateUtil.getNextDateForDay())).toBe(next);
  expect(text(DateUtil.getLastDateForDay())).toBe(last);
});

it('converts a date of birth between its stored and its shown form', () => {
  expect(DateUtil.formatDateOfBirth('2015-06-14')).toBe('06/2015');
  expect(DateUtil.formatDateOfBirth('06/2015', false)).toBe('2015-06-01');
  expect([DateUtil.formatDateOfBirth(''), DateUtil.formatDateOfBirth('soon', false)]).toEqual(['', '']);
});

// Units are cut, not rounded: 13 months make one year, and a month and a half makes one month.
it.each([
  ['2023-05-05', '1 yrs'],
  ['2024-04-20', '1 mos'],
  ['2024-06-05', '0 days'],
])('tells the age of somebody born on %s', (dateOfBirth, expected) => {
  onDay(5);
  expect(DateUtil.formatAge(dateOfBirth)).toBe(expected);
});

it('counts a date as past by the moment, by the whole day, or some days later', () => {
  onDay(5);
  const [thisMorning, yesterday] = [new Date(2024, 5, 5, 0, 1), new Date(2024, 5, 4, 23, 59)];

  expect([thisMorning, yesterday, undefined].map(date => DateUtil.isPastDate(date))).toEqual([
    true,
    true,
    true,
  ]);
  expect([thisMorning, yesterday].map(date => DateUtil.isPastDate(date, 'day'))).toEqual([false, true]);
  // One day off the present gives June 4th, the day of the date itself, so it is not yet past.
  // `isPastDay` counts full 24 hours instead, and only 12 hours and 31 minutes have gone by.
  expect(DateUtil.isPastDate(yesterday, 'day', 1)).toBe(false);
  expect(DateUtil.isPastDay(yesterday)).toBe(false);
});

it('compares with a clock time of today to the millisecond', () => {
  onDay(5);
  const nine = dayjs(new Date(2024, 5, 5, 9));

  expect(DateUtil.isSameOrAfterHour(nine, '9:00:00')).toBe(true);
  expect(DateUtil.isSameOrAfterHour(nine.subtract(1, 'ms'), '9:00:00')).toBe(false);
});

it('cuts times to whole units and measures between them', () => {
  expect(DateUtil.floorDate(new Date('2024-06-05T10:59:59.999Z'), 'hours').toISOString()).toBe(
    '2024-06-05T10:00:00.000Z',
  );
  expect(DateUtil.timeBetween(new Date(90_000), new Date(0), 'minutes')).toBe(1.5);
});
