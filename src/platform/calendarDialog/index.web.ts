import { standIns } from '../standIns';
import type { CalendarDialog } from './contract';

export const calendarDialog: CalendarDialog = {
  presentEventCreatingDialog: async event => {
    standIns.calendarEvents.push(event);

    return { action: 'SAVED' };
  },
};
