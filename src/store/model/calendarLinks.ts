import dayjs from 'dayjs';

import { settings } from '../../config/settings';
import type { CalendarDialogEvent } from '../../platform/calendarDialog';
import { TextUtil } from '../../utils';

/** Dates are "YYYY-MM-DD" and times "HH:mm:ss", by the clock of the phone's zone. */
export type CalendarEventDetails = {
  /** This and the next two may carry the display markup. */
  title: string;
  description?: string | null;
  location?: string | null;
  startDate: string;
  /** Without it the event takes all day. */
  startTime?: string | null;
  endDate?: string | null;
  /** Without it a timed event takes an hour. */
  endTime?: string | null;
};

/** The `end` of an all-day event is the start of its last day. */
const getSpan = ({ startDate, startTime, endDate, endTime }: CalendarEventDetails) => {
  const lastDay = endDate || startDate;
  if (!startTime) return { allDay: true, start: dayjs(startDate), end: dayjs(lastDay) };

  const start = dayjs(`${startDate}T${startTime}`);

  return { allDay: false, start, end: endTime ? dayjs(`${lastDay}T${endTime}`) : start.add(1, 'hour') };
};

/** No calendar knows the markup that these may carry. */
const getWords = ({ title, description, location }: CalendarEventDetails) => ({
  title: TextUtil.toPlainText(title),
  description: TextUtil.toPlainText(description ?? ''),
  location: TextUtil.toPlainText(location ?? ''),
});

const toLink = (address: string, query: Record<string, string>) =>
  `https://${address}?${Object.entries(query)
    .map(([name, value]) => `${name}=${encodeURIComponent(value)}`)
    .join('&')}`;

const transformDataForGCalEvent = (event: CalendarEventDetails) => {
  const { title, description, location } = getWords(event);
  const { allDay, start, end } = getSpan(event);
  const dates = allDay
    ? [start, end.add(1, 'day')].map(day => day.format('YYYYMMDD'))
    : [start, end].map(time => time.format('YYYYMMDD[T]HHmmss'));

  return {
    action: 'TEMPLATE',
    text: title,
    ...(description && { details: description }),
    ...(location && { location }),
    dates: dates.join('/'),
  };
};

const transformDataForOutlookWebEvent = (event: CalendarEventDetails) => {
  const { title, description, location } = getWords(event);
  const { allDay, start, end } = getSpan(event);
  const pattern = allDay ? 'YYYY-MM-DD' : 'YYYY-MM-DD[T]HH:mm:ss';

  return {
    path: '/calendar/action/compose',
    rru: 'addevent',
    subject: title,
    ...(description && { body: description }),
    ...(location && { location }),
    allday: String(allDay),
    startdt: start.format(pattern),
    enddt: end.format(pattern),
  };
};

const transformEventDataForAppleEvent = (event: CalendarEventDetails): CalendarDialogEvent => {
  const { title, description, location } = getWords(event);
  const { allDay, start, end } = getSpan(event);

  return {
    title,
    ...(location && { location }),
    ...(description && { notes: description }),
    allDay,
    startDate: start.toISOString(),
    // With an end at the next midnight, iOS would show the event on that day too.
    endDate: (allDay && event.endDate ? end.endOf('day') : end).toISOString(),
  };
};

/** A dated item in the forms in which a parent's own calendar takes it. */
export const Calendar = {
  transformDataForGCalEvent,
  createGCalEventUrl: (event: CalendarEventDetails) =>
    toLink(`${settings.googleCalendarHost}/calendar/render`, transformDataForGCalEvent(event)),
  transformDataForOutlookWebEvent,
  createOutlookWebEventLink: (event: CalendarEventDetails) =>
    toLink(
      `${settings.outlookCalendarHost}/calendar/deeplink/compose`,
      transformDataForOutlookWebEvent(event),
    ),
  transformEventDataForAppleEvent,
};
