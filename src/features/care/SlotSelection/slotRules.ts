import dayjs from 'dayjs';

import { TimeSlotLimits } from '../../../constants';
import type { SlotOption } from '../../../types';
import { DateUtil } from '../../../utils';

export const compareSlots = (one: SlotOption, other: SlotOption) =>
  one.slotDate.localeCompare(other.slotDate) || one.slotInDay - other.slotInDay;

/** Too late to ask anybody for it. In a form that stood open overnight, that goes for whole days. */
export const hasBegun = ({ slotDate, slotInDay }: SlotOption) =>
  DateUtil.isPastDate(slotDate, 'day') ||
  (DateUtil.isSameDay(slotDate, dayjs()) && DateUtil.isSameOrAfterHour(dayjs(), TimeSlotLimits[slotInDay]));
