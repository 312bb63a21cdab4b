export { EventFields } from './EventFields';
export { type EventValues, getFilledIn, getTimeError, nameOfPlan } from './eventValues';
export { FieldNote } from './FieldNote';
export { useLocationCheck } from './useLocationCheck';
