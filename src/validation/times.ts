const toMinuteOfDay = (time: Date) => time.getHours() * 60 + time.getMinutes();

/**
 * Compares two times of day. Pickers choose hour and minute; the day and the seconds come from
 * whenever they were opened, and mean nothing.
 */
export const isEarlierMinute = (first: Date, second: Date): boolean =>
  toMinuteOfDay(first) < toMinuteOfDay(second);
