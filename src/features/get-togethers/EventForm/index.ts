export { EventFields } from './EventFields';
export { EventFormLayout } from './EventFormLayout';
export { type EventValues, getFilledIn, getTimeError } from './eventValues';
export { FieldNote } from './FieldNote';
export { useLocationCheck } from './useLocationCheck';
