import { day, minute, timeText } from '../clock';
import type { World } from '../world';

export const daysAgo = (world: World, days: number) => timeText(world.clock.now() - days * day);
export const minutesAgo = (world: World, minutes: number) => timeText(world.clock.now() - minutes * minute);

const two = (value: number) => String(value).padStart(2, '0');
const dateText = (date: Date) => `${date.getFullYear()}-${two(date.getMonth() + 1)}-${two(date.getDate())}`;

/** A date of the calendar, counted from today in this machine's time zone. */
export const dateIn = (world: World, days: number) => {
  const date = new Date(world.clock.now());
  date.setDate(date.getDate() + days);
  return dateText(date);
};

/** A day of the month that lies so many months from this one. */
export const dateInMonths = (world: World, months: number, dayOfMonth: number) => {
  const today = new Date(world.clock.now());
  return dateText(new Date(today.getFullYear(), today.getMonth() + months, dayOfMonth));
};
