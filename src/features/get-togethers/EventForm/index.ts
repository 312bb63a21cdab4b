export { EventFields } from './EventFields';
export { type EventValues, getFilledIn, getTimeError, planOf } from './eventValues';
export { FieldNote } from './FieldNote';
export { useLocationCheck } from './useLocationCheck';
