import { useAppSelector } from '../../store';
import { checkPastEvent, PREVIEW_EVENT_ID, type ResolvedAvailability } from '../../store/model';

/**
 * A card may stay mounted for days with the same record. So the clock is asked again
 * whenever the store changes, as it does on each return to the app. A preview never ends.
 */
export const useHasEnded = (availability: ResolvedAvailability): boolean =>
  useAppSelector(() => availability.id !== PREVIEW_EVENT_ID && checkPastEvent(availability));
