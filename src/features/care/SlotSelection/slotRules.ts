import dayjs from 'dayjs';

import { TimeSlotLimits } from '../../../constants';
import type { CareSlot } from '../../../types';
import { DateUtil } from '../../../utils';

export const isSameSlot = (one: CareSlot, other: CareSlot) =>
  one.slotDate === other.slotDate && one.slotInDay === other.slotInDay;

export const compareSlots = (one: CareSlot, other: CareSlot) =>
  one.slotDate.localeCompare(other.slotDate) || one.slotInDay - other.slotInDay;

/** Too late to ask anybody for this part of today. */
export const hasBegun = ({ slotDate, slotInDay }: CareSlot) =>
  DateUtil.isSameDay(slotDate, dayjs()) && DateUtil.isSameOrAfterHour(dayjs(), TimeSlotLimits[slotInDay]);
