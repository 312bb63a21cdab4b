export { StaffInfoOverlay, TandrelStaffInfoSheet } from './TandrelStaffInfoSheet';
