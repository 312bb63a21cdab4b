import { EWhenType } from '../../../constants';
import { acceptedOfferToA10y, acceptedRequestToA10y, type CarePart } from '../../../store/model';
import type { CareSlot, KnownUser } from '../../../types';

type Choice = { slot?: CareSlot; start?: Date | string | null; end?: Date | string | null };

/** The get-together at which the signed-in family would give the care. */
export const previewGiving = (request: CarePart, self: KnownUser, { slot, start, end }: Choice) =>
  acceptedRequestToA10y(
    request,
    slot?.slotDate,
    slot?.slotInDay ?? EWhenType.AFTERNOON,
    start,
    self,
    slot,
    end,
  );

/** The get-together at which its children would be cared for. */
export const previewGetting = (offer: CarePart, self: KnownUser, { slot, start, end }: Choice) =>
  acceptedOfferToA10y(offer, slot, slot?.slotInDay ?? EWhenType.AFTERNOON, self, start, end);
