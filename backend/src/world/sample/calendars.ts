import { settings } from '../../../../src/config/settings';
import { linkOfCalendar } from '../calendarImport';
import type { World } from '../world';
import { communityNamed } from './communities';

/** Every community but one publishes its FYIs as a calendar; the club gets some of its own from one. */
export const addCalendars = (world: World) => {
  for (const community of world.directories.values()) {
    if (community.name === 'Ladybugs') continue;
    const calendarId = `community-${community.id}@calendar.test`;
    community.directoryGoogleCalendarPublicUrl = linkOfCalendar(calendarId);
    community.directoryGoogleCalendarIcalPublicUrl = `webcal://calendar.tandrel.example/${community.id}.ics`;
    community.directoryGoogleCalendarShareableLink = `https://${settings.googleCalendarHost}/calendar/u/0?cid=${btoa(calendarId)}`;
  }

  const club = communityNamed(world, 'Riverside Swim Club');
  club.directoryImportedGoogleCalendarPublicUrl = linkOfCalendar('riverside@calendar.test');
  club.directoryImportedGoogleCalendarNotificationsEnabled = true;
};
