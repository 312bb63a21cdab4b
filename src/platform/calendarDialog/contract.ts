export type CalendarDialogEvent = {
  title: string;
  location?: string;
  notes?: string;
  allDay?: boolean;
  /** ISO 8601 texts in UTC. */
  startDate: string;
  endDate: string;
};

export type CalendarDialogResult = { action: 'SAVED' | 'CANCELED' | 'UNKNOWN' };

export type CalendarDialog = {
  /** Shows the system's add-event dialog and resolves once it has closed. */
  presentEventCreatingDialog(event: CalendarDialogEvent): Promise<CalendarDialogResult>;
};
