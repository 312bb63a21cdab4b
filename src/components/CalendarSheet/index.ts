export { CalendarSheet } from './CalendarSheet';
