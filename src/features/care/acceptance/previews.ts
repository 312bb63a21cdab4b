import { EWhenType } from '../../../constants';
import { acceptedOfferToA10y, acceptedRequestToA10y, type CarePart } from '../../../store/model';
import type { KnownUser, SlotOption } from '../../../types';

type Choice = {
  slotId: number | null;
  slotStartTime: string | null;
  slotEndTime?: string | null;
};

/** The get-together at which the signed-in family would give the care. */
export const previewGiving = (request: CarePart, self: KnownUser, choice: Choice) => {
  const slot = request.slotOptions.find(({ id }) => id === choice.slotId);
  const slotInDay = slot?.slotInDay ?? EWhenType.AFTERNOON;

  return acceptedRequestToA10y(
    request,
    slot?.slotDate,
    slotInDay,
    choice.slotStartTime,
    self,
    slot,
    choice.slotEndTime,
  );
};

/** The get-together at which its children would be cared for. The offer part of a swap has renumbered its slots. */
export const previewGetting = (
  offer: CarePart,
  storedSlots: readonly SlotOption[],
  self: KnownUser,
  choice: Choice,
) => {
  const slot = storedSlots.find(({ id }) => id === choice.slotId);
  const slotInDay = slot?.slotInDay ?? EWhenType.AFTERNOON;

  return acceptedOfferToA10y(offer, slot, slotInDay, self, choice.slotStartTime, choice.slotEndTime);
};
