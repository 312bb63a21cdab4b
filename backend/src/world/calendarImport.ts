import { settings } from '../../../src/config/settings';
import { invalid, refused } from '../refusal';
import { EFYISourceType } from '../records';
import { changeCalendarSetUp } from './calendarSetUp';
import { communityFor, membersOf } from './directories';
import type { Push } from './events';
import { communitiesOfScope, fyisWhere, removeFyis, storeCopies } from './fyiWriting';
import { dateIn } from './sample/times';
import type { Household, World } from './world';

type CalendarEvent = [title: string, inDays: number, startTime?: string];

/** All the public calendars that this server can reach. */
const calendars = new Map<string, CalendarEvent[]>([
  [
    'maplewood@calendar.test',
    [
      ['Morning assembly', 2, '08:30:00'],
      ['No school: teacher training', 13],
      ['Open house', 27, '17:30:00'],
    ],
  ],
  [
    'maplewood-pta@calendar.test',
    [
      ['Coffee with the principal', 3, '08:15:00'],
      ['Silent auction', 24, '18:00:00'],
    ],
  ],
  [
    'riverside@calendar.test',
    [
      ['Home meet', 6, '09:00:00'],
      ['Pool closed', 18],
    ],
  ],
]);

export const linkOfCalendar = (calendarId: string) =>
  `https://${settings.googleCalendarHost}/calendar/embed?src=${encodeURIComponent(calendarId)}`;

type Import = { directory: number; calendarId: string; notificationsEnabled?: boolean };

/** The calendar's events take the place of those that an earlier import brought. */
export const importCalendar = (
  world: World,
  household: Household,
  { directory, calendarId, notificationsEnabled = true }: Import,
): Push[] => {
  const root = communityFor(world, household, directory);
  if (root.parentDir !== null) throw invalid('A calendar is imported for a whole school or club.');
  const events = calendars.get(calendarId);
  if (!events) {
    throw refused('We couldn’t find that calendar. Please check that it is public.');
  }

  const sourceType = EFYISourceType.GOOGLE_CALENDAR;
  const communities = communitiesOfScope(world, root.id).map(({ id }) => id);
  const earlier = fyisWhere(
    world,
    fyi => fyi.sourceType === sourceType && communities.includes(fyi.directory),
  );
  const pushes = removeFyis(world, earlier);
  for (const [title, inDays, startTime = null] of events) {
    const content = { title, startDate: dateIn(world, inDays), startTime, notificationsEnabled };
    storeCopies(world, root.id, { ...content, sourceType, creator: household.id });
  }
  changeCalendarSetUp(world, root, {
    directoryImportedGoogleCalendarPublicUrl: linkOfCalendar(calendarId),
    directoryImportedGoogleCalendarNotificationsEnabled: notificationsEnabled,
  });

  // This covers the set-up too. The caller needs it as well: it asks for its own record too early.
  const families = membersOf(world, root.id).map(({ id }) => id);
  return [...pushes, { to: families, event: { actionType: 'all-data-changed' } }];
};
