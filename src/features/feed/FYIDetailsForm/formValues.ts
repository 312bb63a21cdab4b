import dayjs from 'dayjs';
import type { UseFormReturn } from 'react-hook-form';
import { RRule, type Frequency } from 'rrule';

import { DateFormat } from '../../../constants';
import type { ResolvedFyi } from '../../../store/model';
import { changesOf, DateUtil, sketchesBy, type Sketch } from '../../../utils';
import { toRuleDay } from '../../../validation';

export type FyiValues = {
  directory: number | null;
  title: string;
  descriptionV2: string;
  /** Of a date only the day counts, of a time only hour and minute. */
  startDate: Date | null;
  startTime: Date | null;
  endDate: Date | null;
  endTime: Date | null;
  location: string;
  notificationsEnabled: boolean;
  repeatEvent: boolean;
  recurrenceIntervalAndFrequency: [interval: number, frequency: Frequency] | null;
  recurrenceEndDate: Date | null;
};

export type FyiForm = UseFormReturn<FyiValues>;

export const timingFields = ['startDate', 'startTime', 'endDate', 'endTime'] as const;

/** Those of a pair only make sense together. */
export const timingPairs = [
  ['startDate', 'endDate'],
  ['startTime', 'endTime'],
] as const;

const sketchBy = sketchesBy<[fyiId?: number, directoryId?: number], Partial<FyiValues>>();

/** Of one FYI or draft, or of a new FYI, also for a community chosen in advance. */
export const sketchOf = ({ fyiId, directoryId }: { fyiId?: number; directoryId?: number }) =>
  sketchBy(fyiId, fyiId ? undefined : directoryId);

/** A stored date is a day of the local calendar; `new Date` would read it as one in UTC. */
const toDay = (date: string | null | undefined) => (date ? dayjs(date).toDate() : null);

const toTime = (time: string | null | undefined) => (time ? DateUtil.atClockTime(time).toDate() : null);

export const getDefaultValues = (
  fyi: ResolvedFyi | null,
  directory: number | null | undefined,
): FyiValues => ({
  directory: directory ?? null,
  title: fyi?.title ?? '',
  descriptionV2: fyi?.descriptionV2 ?? '',
  startDate: toDay(fyi?.startDate),
  startTime: toTime(fyi?.startTime),
  endDate: toDay(fyi?.endDate ?? fyi?.startDate),
  endTime: toTime(fyi?.endTime),
  location: fyi?.location ?? '',
  notificationsEnabled: fyi?.notificationsEnabled ?? true,
  repeatEvent: false,
  recurrenceIntervalAndFrequency: null,
  recurrenceEndDate: null,
});

const dayText = (date: Date | null) => dayjs(date).format(DateFormat.YYYYMMDD);
const timeText = (time: Date | null) => time && dayjs(time).format('HH:mm');

const toRule = (start: Date, [interval, freq]: [number, Frequency], end: Date) =>
  new RRule({ freq, interval, dtstart: toRuleDay(start), until: toRuleDay(end) }).toString();

/** Of valid values. A key without a value would be sent as null, so those that do not apply are left out. */
export const toFyiBody = ({
  repeatEvent,
  recurrenceIntervalAndFrequency: every,
  recurrenceEndDate: until,
  ...content
}: FyiValues) => {
  const { startDate, endDate, endTime } = content;
  const lastDay = endDate ?? (endTime && startDate);

  return {
    ...content,
    directory: Number(content.directory),
    title: content.title.trim(),
    descriptionV2: content.descriptionV2.trim().replace(/\n{3,}/g, '\n\n'),
    startDate: dayText(startDate),
    startTime: timeText(content.startTime),
    endDate: lastDay && dayText(lastDay),
    endTime: timeText(endTime),
    location: content.location.trim(),
    ...(repeatEvent && startDate && every && until && { recurrenceStr: toRule(startDate, every, until) }),
  };
};

/** Also after a save without an answer, which may have changed them. */
export const hasOtherDates = (
  sketch: Sketch<Partial<FyiValues>>,
  values: FyiValues,
  fyi: ResolvedFyi,
): boolean => {
  const known = sketch.versionsOf(getDefaultValues(fyi, values.directory)).map(toFyiBody);

  return 'startDate' in changesOf(toFyiBody(values), known, timingPairs);
};
