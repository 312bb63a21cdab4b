import dayjs from 'dayjs';
import type { UseFormReturn } from 'react-hook-form';
import { RRule, type Frequency } from 'rrule';

import { DateFormat } from '../../../constants';
import type { ResolvedFyi } from '../../../store/model';
import type { CommunityFyi } from '../../../types';
import { DateUtil, sketchesBy } from '../../../utils';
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

type FyiContent = Pick<
  CommunityFyi,
  'title' | 'descriptionV2' | 'location' | 'notificationsEnabled' | (typeof timingFields)[number]
>;

export const getDefaultValues = (fyi: FyiContent | null, directory: number | undefined): FyiValues => ({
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

/** An FYI stored without an end date ends on the day it starts. */
export const hasOtherDates = ({ startDate, endDate }: FyiValues, fyi: ResolvedFyi): boolean =>
  !dayjs(startDate).isSame(fyi.startDate, 'day') ||
  !dayjs(endDate ?? startDate).isSame(fyi.endDate ?? fyi.startDate, 'day');

const dayText = (date: Date | null) => dayjs(date).format(DateFormat.YYYYMMDD);
const timeText = (time: Date | null) => time && dayjs(time).format('HH:mm');

const getRecurrence = (values: FyiValues) => {
  const { repeatEvent, startDate, recurrenceEndDate, recurrenceIntervalAndFrequency } = values;
  if (!repeatEvent || !startDate || !recurrenceEndDate || !recurrenceIntervalAndFrequency) return undefined;
  const [interval, freq] = recurrenceIntervalAndFrequency;
  const rule = new RRule({
    freq,
    interval,
    dtstart: toRuleDay(startDate),
    until: toRuleDay(recurrenceEndDate),
  });

  return { recurrenceStr: rule.toString() };
};

/** Of valid values. A key without a value would be sent as null, so those that do not apply are left out. */
export const toFyiBody = (values: FyiValues) => {
  const lastDay = values.endDate ?? (values.endTime && values.startDate);

  return {
    directory: Number(values.directory),
    title: values.title.trim(),
    descriptionV2: values.descriptionV2.trim().replace(/\n{3,}/g, '\n\n'),
    startDate: dayText(values.startDate),
    startTime: timeText(values.startTime),
    endDate: lastDay && dayText(lastDay),
    endTime: timeText(values.endTime),
    location: values.location.trim(),
    notificationsEnabled: values.notificationsEnabled,
    ...getRecurrence(values),
  };
};

/** Gives the body that puts on top of the newest FYI what the form changes in the one that it knows. */
export const toFyiChange = (values: FyiValues, known: FyiContent | null) => {
  const bodyOf = (fyi: FyiContent | null) => toFyiBody(getDefaultValues(fyi, values.directory ?? undefined));
  const [body, before] = [toFyiBody(values), bodyOf(known)];
  const isChanged = (name: string) => body[name as keyof typeof body] !== before[name as keyof typeof body];
  const changes = Object.entries(body).filter(([name]) =>
    (timingPairs.find(pair => pair.some(field => field === name)) ?? [name]).some(isChanged),
  );

  return (newest: FyiContent) => ({ ...bodyOf(newest), ...Object.fromEntries(changes) });
};
