import { EWhenType } from '../../../constants';
import { acceptedOfferToA10y, acceptedRequestToA10y, type CarePart } from '../../../store/model';
import type { KnownUser, SlotOption } from '../../../types';

type Choice = {
  slot: SlotOption | null;
  slotStartTime: string | null;
  slotEndTime?: string | null;
};

/** The get-together at which the signed-in family would give the care. */
export const previewGiving = (request: CarePart, self: KnownUser, choice: Choice) => {
  const { slot, slotStartTime, slotEndTime } = choice;
  const slotInDay = slot?.slotInDay ?? EWhenType.AFTERNOON;

  return acceptedRequestToA10y(
    request,
    slot?.slotDate,
    slotInDay,
    slotStartTime,
    self,
    slot ?? undefined,
    slotEndTime,
  );
};

/** The get-together at which its children would be cared for. */
export const previewGetting = (offer: CarePart, self: KnownUser, choice: Choice) => {
  const { slot, slotStartTime, slotEndTime } = choice;
  const slotInDay = slot?.slotInDay ?? EWhenType.AFTERNOON;

  return acceptedOfferToA10y(offer, slot ?? undefined, slotInDay, self, slotStartTime, slotEndTime);
};
