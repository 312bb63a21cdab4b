import { useEffect, useState } from 'react';

import { useAppSelector } from '../../store';
import { checkPastEvent, PREVIEW_EVENT_ID, type ResolvedAvailability } from '../../store/model';

const LONGEST_WAIT_MS = 24 * 60 * 60 * 1000;

/**
 * A card may stay mounted for days with the same record. So the clock is asked again whenever the
 * store changes, as it does on each return to the app, and at an end that is near. A preview never ends.
 */
export const useHasEnded = (availability: ResolvedAvailability | null | undefined): boolean => {
  const { id, endDatetime } = availability ?? {};
  const isPast = useAppSelector(() => checkPastEvent(availability));
  const [reachedEnd, setReachedEnd] = useState<string>();

  useEffect(() => {
    const wait = Date.parse(endDatetime ?? '') - Date.now();
    if (!(wait >= 0 && wait < LONGEST_WAIT_MS)) return;
    const timer = setTimeout(() => setReachedEnd(endDatetime), wait);

    return () => clearTimeout(timer);
  }, [endDatetime]);

  return id !== PREVIEW_EVENT_ID && (isPast || reachedEnd === endDatetime);
};
