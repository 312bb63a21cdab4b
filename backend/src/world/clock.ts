import { TimeSlotRanges, type EWhenType } from '../records';

export type Clock = {
  now(): number;
  /** The time of something that happens now; never the same twice, so that texts sort as things happened. */
  stamp(): string;
  seconds(): number;
  move(milliseconds: number): void;
};

export const minute = 60_000;
export const hour = 60 * minute;
export const day = 24 * hour;

/** Every time is UTC text of one length, so that times compare as text. */
export const timeText = (milliseconds: number) => new Date(milliseconds).toISOString();

/** When the clocks of this machine's time zone show that date and time; the app counts in the phone's. */
export const instantOf = (date: string, time: string) => new Date(`${date}T${time}`).getTime();

const dayNames = new Intl.DateTimeFormat('en', {
  weekday: 'short',
  month: 'short',
  day: 'numeric',
  timeZone: 'UTC',
});

/** As alerts name a day: "Fri, Jan 1". */
export const nameOfDay = (date: string) => dayNames.format(new Date(date));

export const endOfPart = (date: string, part: EWhenType) => {
  const { max } = TimeSlotRanges[part];
  return new Date(instantOf(date, '12:00')).setHours(max.hour, max.minute);
};

export const createClock = (): Clock => {
  let ahead = 0;
  let lastStamp = 0;
  const now = () => Date.now() + ahead;

  return {
    now,
    stamp() {
      lastStamp = Math.max(now(), lastStamp + 1);
      return timeText(lastStamp);
    },
    seconds: () => Math.floor(now() / 1000),
    move(milliseconds) {
      ahead += milliseconds;
    },
  };
};
