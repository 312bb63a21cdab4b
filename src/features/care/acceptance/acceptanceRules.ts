import { ValidationError } from 'yup';

import type { CareAcceptance } from '../../../services';
import { formatClockTime } from '../../../store/model';
import type { SlotOption } from '../../../types';
import { careAcceptanceValidationSchema } from '../../../validation';

export type AcceptanceValues = {
  slotId: number | null;
  slotStartTime: Date | null;
  slotEndTime: Date | null;
};

type Verdict = { answer?: CareAcceptance; messages: string[] };

/** Gives the answer to send, or what is wrong with the times. What is merely missing has no message. */
export const checkAcceptance = (slots: readonly SlotOption[], values: AcceptanceValues): Verdict => {
  const { slotId, slotStartTime, slotEndTime } = values;
  const slot = slots.find(({ id }) => id === slotId);
  if (!slot || slotId === null || !slotStartTime) return { messages: [] };

  try {
    careAcceptanceValidationSchema.validateSync({ _slotOptions: slots, ...values }, { abortEarly: false });
  } catch (error) {
    if (!(error instanceof ValidationError)) throw error;
    const about = (field: string) => error.inner.find(({ path }) => path === field)?.message ?? [];

    return { messages: ['slotStartTime', 'slotEndTime'].flatMap(about) };
  }

  return {
    messages: [],
    answer: {
      slotId,
      slotDate: slot.slotDate,
      slotStartTime: formatClockTime(slotStartTime),
      slotEndTime: slotEndTime && formatClockTime(slotEndTime),
    },
  };
};
