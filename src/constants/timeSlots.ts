import { EWhenType, EWhereType } from './codes';

export const TimeSlotNames: Readonly<Record<EWhenType, string>> = {
  [EWhenType.MORNING]: 'morning',
  [EWhenType.LUNCH]: 'lunchtime',
  [EWhenType.AFTERNOON]: 'afternoon',
  [EWhenType.DINNER]: 'dinnertime',
};

export type ClockTime = { hour: number; minute: number; second: number; millisecond: number };

const at = (hour: number, minute: number): ClockTime => ({ hour, minute, second: 0, millisecond: 0 });

/** Neighbouring parts of the day share half an hour. */
export const TimeSlotRanges: Readonly<Record<EWhenType, { min: ClockTime; max: ClockTime }>> = {
  [EWhenType.MORNING]: { min: at(8, 0), max: at(11, 30) },
  [EWhenType.LUNCH]: { min: at(11, 0), max: at(14, 0) },
  [EWhenType.AFTERNOON]: { min: at(13, 30), max: at(17, 30) },
  [EWhenType.DINNER]: { min: at(16, 30), max: at(20, 0) },
};

/** From this time on, the part of the day can no longer be booked for today. */
export const TimeSlotLimits: Readonly<Record<EWhenType, string>> = {
  [EWhenType.MORNING]: '9:00:00',
  [EWhenType.LUNCH]: '12:00:00',
  [EWhenType.AFTERNOON]: '14:30:00',
  [EWhenType.DINNER]: '17:00:00',
};

/** From this time on, the slot pickers begin tomorrow. */
export const DayLimit = TimeSlotLimits[EWhenType.DINNER];

/** The choices of the slot pickers. Inside a value the key is spelled `slotInday`, on a record `slotInDay`. */
export const TimeSlots = [EWhenType.MORNING, EWhenType.LUNCH, EWhenType.AFTERNOON, EWhenType.DINNER].map(
  slotInday => ({ label: TimeSlotNames[slotInday], value: { slotInday } }),
);

export const Locations = [
  { label: 'Out &\nabout', moreInfo: 'Have friends tag along', value: EWhereType.OUTSIDE },
  { label: 'Footloose\n& fancy free', moreInfo: 'Figure it out with friends', value: EWhereType.FOOTLOOSE },
  { label: 'At my\nhome', moreInfo: 'Have friends over', value: EWhereType.HOME },
];
