import { type CalendarDialogResultActions, createEventInCalendarAsync } from 'expo-calendar/legacy';

import type { CalendarDialog, CalendarDialogResult } from './contract';

export type * from './contract';

/** Android does not tell what the person did. */
const actions: Partial<Record<`${CalendarDialogResultActions}`, CalendarDialogResult['action']>> = {
  saved: 'SAVED',
  canceled: 'CANCELED',
};

export const calendarDialog: CalendarDialog = {
  presentEventCreatingDialog: async event => {
    const { action } = await createEventInCalendarAsync(event, { startNewActivityTask: false });

    return { action: actions[action] ?? 'UNKNOWN' };
  },
};
