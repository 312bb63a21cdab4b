import dayjs, { type Dayjs, type ManipulateType } from 'dayjs';

import {
  BIRTH_DATE_FORMAT_FORMAT_PATTERN,
  BIRTH_DATE_FORMAT_PARSE_PATTERN,
  DateConstant,
  type TimeUnit,
} from '../constants';
import type {} from './extendDayjs';

/** An ISO 8601 text, a platform date or a date of the date library. */
export type DateInput = string | Date | Dayjs;

const FRIDAY = 5;

const transformMonthOfBirthIntoDateOfBirth = (monthOfBirth?: string | null) => {
  if (!monthOfBirth) return '';
  const [month = '', year] = monthOfBirth.split('/');
  return [month.padStart(2, '0'), '01', year].join('/');
};

/** Between "YYYY-MM-DD", as it is stored, and "MM/YYYY", as it is shown; an unreadable date is shown as none. */
const formatDateOfBirth = (text?: string | null, fromServer = true) => {
  if (!text) return '';
  const date = fromServer
    ? dayjs.utc(text, BIRTH_DATE_FORMAT_PARSE_PATTERN.BIRTH_DATE_SERVER)
    : dayjs.utc(
        transformMonthOfBirthIntoDateOfBirth(text),
        BIRTH_DATE_FORMAT_PARSE_PATTERN.BIRTH_DATE_CLIENT,
      );
  if (!date.isValid()) return '';
  return date.format(
    fromServer
      ? BIRTH_DATE_FORMAT_FORMAT_PATTERN.BIRTH_DATE_CLIENT
      : BIRTH_DATE_FORMAT_FORMAT_PATTERN.BIRTH_DATE_SERVER,
  );
};

const formatAge = (dateOfBirth: DateInput) => {
  const now = dayjs();
  const years = now.diff(dateOfBirth, 'year');
  if (years !== 0) return `${years} yrs`;
  const months = now.diff(dateOfBirth, 'month');
  return months !== 0 ? `${months} mos` : `${now.diff(dateOfBirth, 'day')} days`;
};

const isSameOrAfterHour = (value: Dayjs, time: string) => {
  const [hour = 0, minute = 0, second = 0] = time.split(':').map(Number);
  return !value.isBefore(dayjs().hour(hour).minute(minute).second(second).millisecond(0));
};

/**
 * Whether the date lies before now, or before `amount` units ago. With a unit
 * the whole unit must have passed: a date earlier today is not past by "day". A
 * missing date counts as past.
 */
const isPastDate = (date?: DateInput | null, unit?: ManipulateType, amount = 0) =>
  !date || dayjs(date).isBefore(dayjs().subtract(amount, unit), unit);

const getNextDateForDay = (weekday = FRIDAY) => {
  const today = dayjs();
  return today.add((7 - today.day() + weekday) % 7 || 7, 'day');
};

/** A time such as "14:30" on a day when no clock was put forward or back: today, that hour may not exist. */
const atClockTime = (time: string) => dayjs(`2001-01-15 ${time}`);

export const DateUtil = {
  atClockTime,
  /** Such as "14:30". */
  toClockTime: (time: DateInput) => dayjs(time).format('HH:mm'),
  monthFromDate: (date: DateInput) => dayjs(date).format('MMM'),
  dayFromDate: (date: DateInput, short = false) => dayjs(date).format(short ? 'ddd' : 'dddd'),
  floorDate: (date: Date, unit: TimeUnit = 'seconds') => {
    const length = DateConstant.MS[unit] ?? DateConstant.MS.seconds;
    return new Date(Math.floor(date.getTime() / length) * length);
  },
  formatDateOfBirth,
  transformMonthOfBirthIntoDateOfBirth,
  formatAge,
  formatPastEventDate: (date?: DateInput | null) => (date ? dayjs(date).format('MMM DD') : ''),
  /** Such as "5 minutes ago". What lies ahead, as a message does while it is sent, has only just happened. */
  formatTimeAgo: (date: DateInput, now: DateInput) =>
    `${dayjs(dayjs(date).isAfter(now) ? now : date).from(now, true)} ago`,
  getDiffInMinutes: (date: DateInput) => Math.round(dayjs().diff(date, 'minute', true)),
  getDiffInDays: (date: DateInput) => dayjs().diff(date, 'day', true),
  isSameOrAfterHour,
  isSameDay: (first: DateInput, second: DateInput) => dayjs(first).isSame(second, 'day'),
  isPastDate,
  /** Both ends count as within. */
  isWithinRange: <T extends number | string | Date | Dayjs>(start: T, end: T, value: T) =>
    start <= value && end >= value,
  timeBetween: (first: number | Date | Dayjs, second: number | Date | Dayjs, unit: TimeUnit = 'seconds') =>
    (first.valueOf() - second.valueOf()) / DateConstant.MS[unit],
  /** Monday. */
  getFirstDayOfTheWeek: () => {
    const today = dayjs();
    return today.subtract((today.day() + 6) % 7, 'day').toDate();
  },
  /** After today: on a Friday the next Friday is a week away. */
  getNextDateForDay,
  getLastDateForDay: (weekday = FRIDAY) => getNextDateForDay(weekday).subtract(7, 'day'),
  /** Whether a whole day has gone by since. */
  isPastDay: (date: DateInput) => dayjs().diff(date, 'day') >= 1,
};
