import dayjs from 'dayjs';

import type { VisibilitySelection } from '../../../types';
import { sketchesBy } from '../../../utils';
import { chatBasedAvailabilityValidationSchema, getAllErrors } from '../../../validation';

/**
 * What both forms hold. The day is "YYYY-MM-DD" and the times are "HH:mm", empty until they are chosen:
 * as texts they differ only when a parent has changed them, whatever else a wheel reports.
 */
export type EventValues = {
  /** The title. */
  description: string;
  location: string;
  details: string;
  slotDate: string;
  slotStartTime: string;
  slotEndTime: string;
  /** Of one that exists. */
  photoUrl?: string | null;
  /** Of a new one. For one that exists, the button decides. */
  timeToBeConfirmed?: boolean;
  /** Of a new one. */
  visibilitySelections?: VisibilitySelection[];
  /** The family that is to host a new one, when the parent has chosen any. */
  user?: number;
};

const planBy = sketchesBy<[groupChat?: number, familyMember?: number], Partial<EventValues>>();

/** Of a new get-together, in all its steps. */
export const planOf = ({ groupChat, familyMember }: { groupChat?: number; familyMember?: number } = {}) =>
  planBy(groupChat, familyMember);

type Slot = Pick<EventValues, 'slotDate' | 'slotStartTime' | 'slotEndTime'>;

/** Nothing is wrong with the times while the day or the start is missing. */
export const getTimeError = ({ slotDate, slotStartTime, slotEndTime }: Slot, requireFuture: boolean) => {
  if (!slotDate || !slotStartTime) return undefined;
  const at = (time: string) => dayjs(`${slotDate} ${time}`).toDate();

  try {
    chatBasedAvailabilityValidationSchema(requireFuture).validateSync(
      { slotStart: at(slotStartTime), slotEnd: slotEndTime ? at(slotEndTime) : null },
      { abortEarly: false },
    );
    return undefined;
  } catch (error) {
    const { slotStart, slotEnd } = getAllErrors(error);
    return slotStart ?? slotEnd;
  }
};

/** An end or start that is not set has no key: an empty one would erase what the backend holds. */
export const getFilledIn = ({ slotStartTime, slotEndTime, ...others }: EventValues) => ({
  ...others,
  ...(slotStartTime && { slotStartTime }),
  ...(slotEndTime && { slotEndTime }),
});

/** An hour after the last full or half hour. */
export const getDefaultStart = (now: dayjs.Dayjs) => now.minute(now.minute() < 30 ? 0 : 30).add(1, 'hour');
