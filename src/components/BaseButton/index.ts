export { BaseButton } from './BaseButton';
export { type EventTracking, EventTrackingBtn, EventTrackingButton } from './EventTrackingBtn';
