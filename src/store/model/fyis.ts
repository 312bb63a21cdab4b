import dayjs, { type Dayjs } from 'dayjs';

import { EToolType } from '../../constants';
import type { CommunityFyi, Directory, DirectoryMap, KnownUser, UserMap } from '../../types';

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

export const denormalizeFyi = (
  fyi: CommunityFyi,
  users: UserMap,
  directoryMap: DirectoryMap,
): ResolvedFyi => {
  const { startDate, startTime, endDate, endTime } = fyi;
  const start = at(startDate, startTime || '00:00:00');
  const end = endDate ? at(endDate, endTime || '23:59:59') : start.hour(23).minute(59);

  return {
    ...fyi,
    creator: users[fyi.creator ?? 0],
    reviewedBy: users[fyi.reviewedBy ?? 0],
    directory: directoryMap[fyi.directory],
    toolType: EToolType.FYI,
    startDatetime: toInstant(start),
    endDatetime: toInstant(end),
  };
};
