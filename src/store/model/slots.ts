import dayjs, { type Dayjs } from 'dayjs';

import {
  DateFormat,
  DayLimit,
  EWhenType,
  TimeSlotNames,
  TimeSlotRanges,
  TimeSlots,
  type ClockTime,
} from '../../constants';
import type { Availability, SlotOption } from '../../types';
import { DateUtil, type DateInput } from '../../utils';

type Maybe<T> = T | null | undefined;

/** Two instants, as UTC texts. */
export type SlotTimes = { slotStart: string; slotEnd: string };

const DEFAULT_LENGTH_HOURS = 2;

/** The date library takes a missing date for today. */
const startOf = (date: Maybe<string>) => dayjs(date ?? null).startOf('day');

const at = (day: Dayjs, { hour, minute }: Pick<ClockTime, 'hour' | 'minute'>) =>
  day.hour(hour).minute(minute);

const atTime = (day: Dayjs, time: string) => {
  const [hour = 0, minute = 0] = time.split(':').map(Number);

  return at(day, { hour, minute });
};

/** A part of the day wins over a start time, whose slot lasts two hours. */
export const getSlotDatetime = (
  slotDate: string,
  slotInDay?: Maybe<EWhenType>,
  slotStartTime?: Maybe<string>,
): SlotTimes => {
  const day = startOf(slotDate);

  if (slotInDay) {
    const { min, max } = TimeSlotRanges[slotInDay];
    return { slotStart: at(day, min).toISOString(), slotEnd: at(day, max).toISOString() };
  }
  if (slotStartTime) {
    const start = atTime(day, slotStartTime);
    return {
      slotStart: start.toISOString(),
      slotEnd: start.add(DEFAULT_LENGTH_HOURS, 'hour').toISOString(),
    };
  }

  throw new Error('Either slotStartTime or slotInDay should be provided');
};

/**
 * When a get-together begins and ends. None for a record without a readable time:
 * one of them must not take the others along.
 */
export const getAvailabilityTimes = ({
  slotDate,
  slotInDay,
  slotStartTime,
  slotEndTime,
}: Pick<Availability, 'slotDate' | 'slotInDay' | 'slotStartTime' | 'slotEndTime'>): SlotTimes | undefined => {
  try {
    const times = getSlotDatetime(slotDate, slotInDay, slotStartTime);
    return slotEndTime ? { ...times, slotEnd: atTime(startOf(slotDate), slotEndTime).toISOString() } : times;
  } catch {
    return undefined;
  }
};

/** Every "is it over?" asks here. What has no readable end counts as past. */
export const hasPassed = (end: string | undefined, limit = new Date().toISOString()): boolean =>
  !end || end <= limit;

export const isSlotInPast = (slotDate: string, slotInDay: EWhenType): boolean =>
  hasPassed(getSlotDatetime(slotDate, slotInDay).slotEnd);

export const getEndOfDay = (daysAgo: number): string => {
  const end = new Date();
  end.setHours(23, 59, 59, 999);
  end.setDate(end.getDate() - daysAgo);

  return end.toISOString();
};

/**
 * What ended by this instant is past. With buffer days it is the end of a day, so
 * that what ended yesterday evening still counts as upcoming today; without them
 * it moves on once a minute, and lists that depend on it stay the same in between.
 */
export const getPastLimit = (bufferDays?: number): string => {
  if (bufferDays) return getEndOfDay(bufferDays + 1);

  const minute = new Date();
  minute.setSeconds(0, 0);
  return minute.toISOString();
};

// The days and parts of the day that are offered for picking

/** One part of one day. */
export type TimeSlotOption = {
  label: string;
  /** The weekday stands in a line of its own above the label. */
  labelWithDay: string;
  slotInDay: EWhenType;
  slotDate: string;
  slotDay: string;
  value: { slotInday: EWhenType; label: string; date: string };
};

/** Late in the day, the offer begins tomorrow. */
const firstOffset = () => (DateUtil.isSameOrAfterHour(dayjs(), DayLimit) ? 1 : 0);

const getDays = (count: number): Dayjs[] => {
  const now = dayjs();
  const first = firstOffset();

  return Array.from({ length: Math.max(count, 0) }, (_, index) => now.add(first + index, 'day'));
};

export const getTimeSlotOptionsWithDate = (slots: typeof TimeSlots, day: DateInput): TimeSlotOption[] => {
  const slotDate = dayjs(day).format(DateFormat.YYYYMMDD);
  const slotDay = DateUtil.dayFromDate(day);

  return slots.map(({ label, value }) => ({
    label,
    labelWithDay: `${slotDay}\n${label}`,
    slotInDay: value.slotInday,
    slotDate,
    slotDay,
    value: { ...value, label, date: slotDate },
  }));
};

/** By date, in order. The days are counted from today, whatever the start. */
export const getTimeSlotOptionsForRange = (start: DateInput, end: DateInput): Map<string, TimeSlotOption[]> =>
  new Map(
    getDays(dayjs(end).diff(start, 'day')).map(day => [
      day.format(DateFormat.YYYYMMDD),
      getTimeSlotOptionsWithDate(TimeSlots, day),
    ]),
  );

export const getWeekTimeSlotOptions = (): Map<string, TimeSlotOption[]> => {
  const now = dayjs();

  return getTimeSlotOptionsForRange(now, now.add(7, 'day'));
};

export const getRollingSevenDays = (): Dayjs[] => getDays(7);

/** "MO", "TU" and so on. */
export const getWeekDays = (): string[] => getRollingSevenDays().map(day => day.format('dd').toUpperCase());

export const getWhenValueForSlotOption = (day: DateInput, slotInDay?: EWhenType, short = false) => {
  const label = TimeSlotNames[slotInDay ?? EWhenType.DINNER];
  const slotDate = dayjs(day).format(DateFormat.YYYYMMDD);

  return {
    label,
    labelWithDay: `${DateUtil.dayFromDate(day, short)}\n${label}`,
    slotDate,
    slotDay: DateUtil.dayFromDate(day),
    slotInDay,
    value: { label, slotDate, slotInday: slotInDay },
  };
};

/** Such as "Tue, Mar 5th afternoon". */
export const formatSlot = ({ slotDate, slotInDay }: Pick<SlotOption, 'slotDate' | 'slotInDay'>): string =>
  `${dayjs(slotDate).format('ddd, MMM Do')} ${TimeSlotNames[slotInDay]}`;
