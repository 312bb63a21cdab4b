import dayjs, { type Dayjs } from 'dayjs';

import { DateFormat, EToolType, TimeFormat } from '../../constants';
import type { CommunityFyi, Directory, DirectoryMap, FyiContent, KnownUser, UserMap } from '../../types';

/** An FYI as screens see it: with records in the place of ids. */
export type ResolvedFyi = Omit<CommunityFyi, 'creator' | 'reviewedBy' | 'directory'> & {
  creator?: KnownUser;
  reviewedBy?: KnownUser;
  /** Absent when the household does not see the community. */
  directory?: Directory;
  toolType: EToolType.FYI;
  /** Absent, like the end, when the record has no readable date. */
  startDatetime?: string;
  endDatetime?: string;
};

const at = (date: string | undefined, time: string) => {
  const [hour = 0, minute = 0, second = 0] = time.split(':').map(Number);

  // The date library takes a missing date for today.
  return dayjs(date ?? null)
    .startOf('day')
    .hour(hour)
    .minute(minute)
    .second(second);
};

const toInstant = (date: Dayjs) => (date.isValid() ? date.toISOString() : undefined);

/** Those from a calendar may have no end date. */
const getLastDay = ({ startDate, endDate }: Pick<CommunityFyi, 'startDate' | 'endDate'>) =>
  endDate || startDate;

export const denormalizeFyi = (
  fyi: CommunityFyi,
  users: UserMap,
  directoryMap: DirectoryMap,
): ResolvedFyi => {
  const { startDate, startTime, endTime } = fyi;

  return {
    ...fyi,
    creator: users[fyi.creator ?? 0],
    reviewedBy: users[fyi.reviewedBy ?? 0],
    directory: directoryMap[fyi.directory],
    toolType: EToolType.FYI,
    startDatetime: toInstant(at(startDate, startTime || '00:00:00')),
    endDatetime: toInstant(at(getLastDay(fyi), endTime || '23:59:59')),
  };
};

/** It was addressed to a grouping, and each community below that holds a copy. */
export const isFyiCopy = ({
  dedupeScope,
  directory,
}: Pick<ResolvedFyi, 'dedupeScope' | 'directory'>): boolean => !!dedupeScope && dedupeScope !== directory?.id;

/** Pending or rejected: no community has been told of it. */
export const isUnpublishedDraft = ({
  isDraft,
  isPublished,
}: Pick<CommunityFyi, 'isDraft' | 'isPublished'>): boolean => !!isDraft && !isPublished;

/** It waits for its review, and would change a live FYI. */
export const isPendingUpdateDraft = (
  fyi: Pick<CommunityFyi, 'isDraft' | 'isPublished' | 'isRejected' | 'publishedVersion'>,
): boolean => isUnpublishedDraft(fyi) && !fyi.isRejected && !!fyi.publishedVersion;

/** A published draft whose FYI has been deleted since. */
export const isDetachedDraft = ({
  isPublished,
  publishedVersion,
}: Pick<CommunityFyi, 'isPublished' | 'publishedVersion'>): boolean => !!isPublished && !publishedVersion;

/** Such as "Sat Mar 4, 3:00 PM - 5:00 PM" or "Sat Mar 4 - Mon Mar 6". */
export const getTimeRepresentation = ({
  startDatetime,
  endDatetime,
  startTime,
  endTime,
}: Pick<ResolvedFyi, 'startDatetime' | 'endDatetime' | 'startTime' | 'endTime'>): string => {
  if (!startDatetime) return '';
  const withTime = `${DateFormat.Client}, ${TimeFormat.CLIENT}`;
  const start = dayjs(startDatetime).format(startTime ? withTime : DateFormat.Client);
  if (!endDatetime) return start;

  const end = dayjs(endDatetime);
  if (end.isSame(startDatetime, 'day'))
    return endTime ? `${start} - ${end.format(TimeFormat.CLIENT)}` : start;

  return `${start} - ${end.format(endTime ? withTime : DateFormat.Client)}`;
};

/** What a card calls it when an update draft changes the field. Of those without a name only the form tells. */
export const fyiTags = {
  title: 'Title',
  descriptionV2: 'Description',
  startDate: 'Timing',
  startTime: 'Timing',
  endDate: 'Timing',
  endTime: 'Timing',
  location: null,
  notificationsEnabled: null,
} satisfies Record<keyof FyiContent, string | null>;

export type ChangedFyiFields = {
  [Field in keyof FyiContent]?: { original: FyiContent[Field]; changed: FyiContent[Field] };
};

/** What an update draft would change in its live FYI. */
export const getChangedFyiFields = (original: FyiContent, changed: FyiContent): ChangedFyiFields => {
  const [before, after] = [
    { ...original, endDate: getLastDay(original) },
    { ...changed, endDate: getLastDay(changed) },
  ];

  return Object.fromEntries(
    (Object.keys(fyiTags) as (keyof FyiContent)[])
      .filter(field => before[field] !== after[field])
      .map(field => [field, { original: before[field], changed: after[field] }]),
  );
};
