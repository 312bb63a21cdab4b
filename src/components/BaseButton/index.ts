export * from './BaseButton';
export * from './EventTrackingBtn';
