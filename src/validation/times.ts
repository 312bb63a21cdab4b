import dayjs from 'dayjs';

/** Pickers choose minutes; the seconds come from whenever they were opened. */
export const isEarlierMinute = (first: Date, second: Date): boolean =>
  dayjs(first).isBefore(second, 'minute');
