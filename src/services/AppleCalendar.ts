/** The system's own dialog for adding an event to the device's calendar. */
export { calendarDialog as AppleCalendar } from '../platform/calendarDialog';
