import { ValidationError } from 'yup';

import type { AcceptedSlot } from '../../../services';
import { formatClockTime } from '../../../store/model';
import type { CareSlot } from '../../../types';
import { careAcceptanceValidationSchema } from '../../../validation';

export type AcceptanceValues = { slot?: CareSlot; start: Date | null; end: Date | null };

type Verdict = { answer?: AcceptedSlot; messages: string[] };

/** Gives the answer to send, or what is wrong with the times. What is merely missing has no message. */
export const checkAcceptance = (
  slots: readonly CareSlot[],
  { slot, start, end }: AcceptanceValues,
): Verdict => {
  if (slot?.id === undefined || !start) return { messages: [] };

  try {
    careAcceptanceValidationSchema.validateSync(
      { _slotOptions: slots, slotId: slot.id, slotStartTime: start, slotEndTime: end },
      { abortEarly: false },
    );
  } catch (error) {
    if (!(error instanceof ValidationError)) throw error;
    const about = (field: string) => error.inner.find(({ path }) => path === field)?.message ?? [];

    return { messages: ['slotStartTime', 'slotEndTime'].flatMap(about) };
  }

  return {
    messages: [],
    answer: {
      slotId: slot.id,
      slotDate: slot.slotDate,
      slotStartTime: formatClockTime(start),
      slotEndTime: end && formatClockTime(end),
    },
  };
};
