export { TandrelStaffInfoSheet } from './TandrelStaffInfoSheet';
